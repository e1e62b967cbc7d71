/** Phones do not scroll to what gets the focus. */
export const keepPlaceOnFocus = (): void => undefined
