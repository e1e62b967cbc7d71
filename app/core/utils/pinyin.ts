import { SYLLABLES } from './syllables'

let readings: Map<string, string> | undefined

const table = () => {
  if (readings) return readings
  readings = new Map()
  for (const [, syllable, characters] of SYLLABLES.matchAll(/([a-z]+)([^a-z\s]+)/g)) {
    for (const character of characters) readings.set(character, syllable)
  }
  return readings
}

/** The readings of a text's characters, in small letters; what has no reading stays as it is. */
export const pinyin = (text: string): string[] =>
  [...text].map(character => table().get(character) ?? character.toLowerCase())

export interface LetterSection<T> {
  sortLetters: string
  items: T[]
}

/** How items are sorted into sections. `keys` come first, in this order; `keyOf` gives the section of a name, or "" to leave it out. */
interface FilingRule {
  keys: string[]
  keyOf: (name: string) => string
}

/** Sections by the first letter. Names without one stand under "#" at the end. */
const BY_LETTER: FilingRule = {
  keys: [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ#'],
  keyOf: name =>
    pinyin(name.slice(0, 1))
      .join('')
      .match(/^[a-z]/)?.[0]
      .toUpperCase() ?? '#',
}

/** Sorts items into sections by their names. */
export const letterSections = <T>(
  items: T[],
  nameOf: (item: T) => string,
  { keys, keyOf } = BY_LETTER,
): LetterSection<T>[] => {
  const sections = new Map<string, T[]>(keys.map(key => [key, []]))
  for (const item of items) {
    const key = keyOf(nameOf(item))
    if (key && !sections.has(key)) sections.set(key, [])
    sections.get(key)?.push(item)
  }
  return [...sections].flatMap(([sortLetters, own]) => (own.length ? { sortLetters, items: own } : []))
}
