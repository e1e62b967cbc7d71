/** The first drawing has replaced the page's own shell already. */
export const hideSplash = (): void => undefined
