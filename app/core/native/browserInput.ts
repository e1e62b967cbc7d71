/** A phone needs no help with what touches, a mouse and keys do. */
export const mendBrowserInput = (): void => undefined

/** The `ref` of a dialog's main button. */
export const mainButton = (_button: unknown): void => undefined
