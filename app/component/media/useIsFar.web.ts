/** A browser loads a picture only when the user comes near it. */
export const useIsFar = (): boolean => false
