/** On phones a layer that closes leaves the focus where it is. */
export const freeFocusFromClosedLayers = (): void => undefined

/** The `ref` of a dialog's main button. */
export const mainButton = (_button: unknown): void => undefined
