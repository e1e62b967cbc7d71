/** A phone needs no help with what touches, a mouse and keys do. */
export const mendBrowserInput = (): void => undefined

/** The props of what lies behind a screen, or fades out. The phone keeps it out of reach by itself. */
export const outOfReach = {}

/** The `ref` of a dialog's main button. */
export const mainButton = (_button: unknown): void => undefined
