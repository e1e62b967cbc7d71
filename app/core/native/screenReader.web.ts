/** A browser does not tell. */
export const useReadAloud = (): boolean => false
