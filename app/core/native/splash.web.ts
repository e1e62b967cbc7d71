/** The page's own shell stands until the first drawing replaces it. */
export const keepSplash = (): void => undefined

export const hideSplash = (): void => undefined
