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

const ALPHABET = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']

/** Sorts into sections by the first letter of the names; names that begin otherwise stand under "#" at the end. */
export const letterSections = <T>(items: T[], nameOf: (item: T) => string): LetterSection<T>[] => {
  const sections = new Map<string, T[]>([...ALPHABET, '#'].map(letter => [letter, []]))
  for (const item of items) {
    const letter = pinyin(nameOf(item).slice(0, 1)).join('').slice(0, 1).toUpperCase()
    const section = sections.get(letter) ?? sections.get('#')!
    section.push(item)
  }
  return [...sections].flatMap(([sortLetters, own]) => (own.length ? { sortLetters, items: own } : []))
}
