/** The parsed value; null for a missing text or one that is no JSON. */
export const jsonParse = (text?: string | null): any => {
  if (!text) return null
  try {
    return JSON.parse(text)
  } catch {
    return null
  }
}

export const jsonStringify = (value: unknown): string => JSON.stringify(value)
export const deepCopy = <T>(value: T): T => structuredClone(value)
