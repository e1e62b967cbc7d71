/** A browser gives back the memory of what is out of view by itself. */
export const useIsCovered = (): boolean => false
