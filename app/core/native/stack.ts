/** The phone animates between screens and says when it is done; a browser changes them at once. */
export const hasTransitions = true
