/** On phones a layer that closes leaves the focus where it is. */
export const freeFocusFromClosedLayers = (): void => undefined
