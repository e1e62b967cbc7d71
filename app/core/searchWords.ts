import { storage } from './storage'
import { jsonParse } from './utils/json'

/** A history of searches that is kept on the phone. What cannot be read counts as none. */
export const readWords = async (key: string): Promise<string[]> => {
  const words = jsonParse(await storage.get(key))
  return Array.isArray(words) ? words.filter(word => typeof word === 'string') : []
}

export const writeWords = (key: string, words: string[], onWritten?: () => void): void =>
  storage.setItem(key, JSON.stringify(words), failed => failed || onWritten?.())

/** Oldest first: a word keeps its first place. */
export const withWordLast = (words: string[], word: string): string[] =>
  !word || words.includes(word) ? words : [...words, word]

/** Newest first: a word moves to the front. */
export const withWordFirst = (words: string[], word: string): string[] => [
  word,
  ...words.filter(one => one !== word),
]
