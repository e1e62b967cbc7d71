import { pinyin } from './pinyin'

export const CHINESE = /^[\u4e00-\u9fa5]+$/
const LATIN = /[a-z]/i

/** Finds by Chinese characters or by pinyin. A name that equals the text is the only result. Blanks find everything. */
export const searchByName = <T>(
  entries: readonly T[],
  typed: string,
  nameOf: (entry: T) => string | undefined,
  { prefixesFirst = false } = {},
): T[] => {
  const text = typed.trim()
  if (!text) return [...entries]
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
