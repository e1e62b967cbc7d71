/** A browser page has no status bar over it; a sliver keeps title bars off its edge. */
export const statusBarHeight = (): number => 2
