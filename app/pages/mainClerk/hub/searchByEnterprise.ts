import { searchByName } from '../../../core/utils/searchByName'

/**
 * The cards whose enterprise's name holds a Chinese text, or whose pinyin holds a Latin one. The very name is the
 * only result; names that begin with the text come first, the later card before the earlier.
 */
export const searchByEnterprise = <T extends { merchantName?: string }>(
  cards: readonly T[],
  text: string,
): T[] => searchByName(cards, text, card => card.merchantName, { prefixesFirst: true })
