export const hasTransitions = false
