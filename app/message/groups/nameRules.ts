/** Rules for sorting lists of people and cards. */

import { type LetterSection, letterSections, pinyin } from '../../core/utils/pinyin'
import { CHINESE } from '../../core/utils/searchByName'

/**
 * The heading under which a name is listed: the initial of the pinyin for a Chinese character, else the first
 * character itself.
 */
export const sectionKey = (name: string): string => {
  const [first = ''] = name
  return CHINESE.test(first) ? pinyin(first)[0][0].toUpperCase() : first
}

/**
 * Groups entries by their headings: digits first, then A to Z, then all others in the order of their first use.
 * Entries without a name are left out.
 */
export const memberSections = <T>(entries: T[], nameOf: (entry: T) => string): LetterSection<T>[] =>
  letterSections(entries, nameOf, { keys: [...'0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ'], keyOf: sectionKey })

/**
 * Sorts cards by their number of shares, after those of the user's own enterprise in reverse order. Cards without
 * an enterprise are left out.
 */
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
