/** How the lists of people and cards are filed, ordered and searched. */
import { type LetterSection, letterSections, pinyin } from '../../core/utils/pinyin'

const CHINESE = /^[\u4e00-\u9fa5]+$/
const LATIN = /[a-z]/i

/** A Chinese character stands under the initial of its pinyin, any other under itself. */
export const sectionKey = (name: string): string => {
  const [first = ''] = name
  return CHINESE.test(first) ? pinyin(first)[0][0].toUpperCase() : first
}

/** Digits first, then A to Z, then all other keys in the order of their first use. Nameless entries are left out. */
export const memberSections = <T>(entries: T[], nameOf: (entry: T) => string): LetterSection<T>[] =>
  letterSections(entries, nameOf, { keys: [...'0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ'], keyOf: sectionKey })

/** Finds by Chinese characters or by pinyin. A name that equals the text is the only result. */
export const searchByName = <T>(
  entries: readonly T[],
  text: string,
  nameOf: (entry: T) => string | undefined,
  { prefixesFirst = false } = {},
): T[] => {
  const isChinese = CHINESE.test(text)
  if (!isChinese && !LATIN.test(text)) return []
  const found: T[] = []
  for (const entry of entries) {
    const name = nameOf(entry) ?? ''
    if (name === text) return [entry]
    const place = isChinese ? name.indexOf(text) : pinyin(name).join('').indexOf(text.toLowerCase())
    if (place === 0 && prefixesFirst) found.unshift(entry)
    else if (place >= 0) found.push(entry)
  }
  return found
}

/** The most shared cards first, and before them those of the own enterprise in reverse. Occasion cards are left out. */
export const orderCards = <T extends { shares?: number; merchantCode?: string }>(
  cards: readonly T[],
  ownCode?: string | null,
): T[] => {
  const listed = cards
    .filter(({ merchantCode }) => merchantCode && merchantCode !== 'temporary')
    .sort((a, b) => (b.shares ?? 0) - (a.shares ?? 0))
  const isOwn = (card: T) => card.merchantCode === ownCode
  return [...listed.filter(isOwn).reverse(), ...listed.filter(card => !isOwn(card))]
}
