/** A choice that forms no SKU, for example 口味 with 辣. */
export interface MemoChoice {
  text: string
  value: string
}

/** Reads choices written as `text:value`, joined by "&". */
export const getOtherSku = (memo?: string | null): MemoChoice[] =>
  (memo ?? '').split('&').flatMap(piece => {
    const colon = piece.indexOf(':')
    return colon > 0 ? [{ text: piece.slice(0, colon), value: piece.slice(colon + 1) }] : []
  })

/** A buyer's own words as part of a memo: a colon in them must not read as a choice. */
export const remarkIn = (words: string): string => words.replaceAll(':', '：')

/** The memo of an order: what the buyer wrote, and what the buyer chose of its goods. */
export const filterMero = (memo?: string | null): { Memos: string; customerSkus: MemoChoice[] } => ({
  Memos: (memo ?? '')
    .split('&')
    .filter(piece => piece.indexOf(':') <= 0)
    .join('&'),
  customerSkus: getOtherSku(memo),
})

/** The name of a SKU, followed by the choices that a memo carries. */
export const withChoices = (skuName: string, memo?: string | null): string =>
  [skuName, ...getOtherSku(memo).map(({ value }) => value)].filter(Boolean).join(',')
