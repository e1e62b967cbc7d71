/** A browser goes on filming for a page in a hidden tab, or behind another window. */
export const keepsCamera: boolean = true
