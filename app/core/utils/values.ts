/** Reads values from outside, whose type nobody has promised. */
export const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A text or a number as text; "" for anything else. */
export const textOf = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''

/** Whether a flag is set, which platforms write as 1, "1" or true. */
export const isFlagSet = (value: unknown): boolean => Number(value) === 1

/** A text as it is; "" for anything else, numbers included. */
export const textOnly = (value: unknown): string => (typeof value === 'string' ? value : '')
