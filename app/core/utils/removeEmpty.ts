/** A text without its blanks. SKU keys, and chosen specifications, are compared in this form. */
export const removeEmpty = (text?: string | null): string => (text ?? '').replace(/\s+/g, '')
