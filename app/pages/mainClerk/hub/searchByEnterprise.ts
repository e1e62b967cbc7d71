import { pinyin } from '../../../core/utils/pinyin'

/**
 * The cards whose enterprise's name holds a Chinese text, or whose pinyin holds a Latin one. The very name is the
 * only result; names that begin with the text come first, the later card before the earlier.
 */
export const searchByEnterprise = <T extends { merchantName?: string }>(
  cards: readonly T[],
  text: string,
): T[] => {
  const isChinese = /^[\u4E00-\u9FA5]+$/.test(text)
  if (!isChinese && !/[a-z]/i.test(text)) return []
  const found: T[] = []
  for (const card of cards) {
    const name = card.merchantName
    if (!name) continue
    if (name === text) return [card]
    const place = isChinese ? name.indexOf(text) : pinyin(name).join('').indexOf(text.toLowerCase())
    if (place === 0) found.unshift(card)
    if (place > 0) found.push(card)
  }
  return found
}
