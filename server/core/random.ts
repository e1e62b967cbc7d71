/** A number from 0 to below 1 that is always the same for the same text: chance that tests can rely on. */
export const chance = (text: string): number => {
  let hash = 2166136261
  for (const letter of text) hash = Math.imul(hash ^ letter.codePointAt(0)!, 16777619)
  hash ^= hash >>> 15
  return ((Math.imul(hash, 2246822507) ^ (hash >>> 13)) >>> 0) / 4294967296
}

/** A whole number between two others, both included. */
export const between = (from: number, to: number, text: string): number =>
  from + Math.floor(chance(text) * (to - from + 1))

export const oneOf = <T>(choices: readonly T[], text: string): T =>
  choices[Math.floor(chance(text) * choices.length)]
