/** A browser page has no status bar over it; a sliver keeps title bars off its edge. */
export const statusBarHeight = (): number => 2

/** The browser keeps the page clear of it. */
export const iphoneBottomHeight = (): number => 0
