/** How the lists of people and cards are filed, ordered and searched. */

import { type LetterSection, letterSections, pinyin } from '../../core/utils/pinyin'
import { CHINESE } from '../../core/utils/searchByName'

/** A Chinese character stands under the initial of its pinyin, any other under itself. */
export const sectionKey = (name: string): string => {
  const [first = ''] = name
  return CHINESE.test(first) ? pinyin(first)[0][0].toUpperCase() : first
}

/** Digits first, then A to Z, then all other keys in the order of their first use. Nameless entries are left out. */
export const memberSections = <T>(entries: T[], nameOf: (entry: T) => string): LetterSection<T>[] =>
  letterSections(entries, nameOf, { keys: [...'0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ'], keyOf: sectionKey })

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
