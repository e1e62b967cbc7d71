/** The browser keeps the page clear of its own bars. */
export const keepInsets = (): void => undefined

export const hasStatusBar = false

/** A browser page has no status bar over it; a sliver keeps title bars off its edge. */
export const statusBarHeight = (): number => 2

export const iphoneBottomHeight = (): number => 0
