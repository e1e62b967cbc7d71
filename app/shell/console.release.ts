/** A release offers nothing in the console. */
export const serveConsole = (): void => undefined
