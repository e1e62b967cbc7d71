import { fen2yuan } from '../../../core/utils/money'
import type { SkuLogEntry } from '../calls'

/** How one figure moved; an unchanged one counts as a rise. */
export interface ChangeLine {
  text: string
  isRise: boolean
}

export interface SkuChanges {
  key: string
  name: string
  lines: ChangeLine[]
}

const priceText = (from: number, to: number) =>
  from <= to
    ? `出厂价：由¥${fen2yuan(from)}提升->¥${fen2yuan(to)}（加价¥${fen2yuan(to - from)}）`
    : `出厂价：由¥${fen2yuan(from)}下降->¥${fen2yuan(to)}（减价¥${fen2yuan(from - to)}）`

const stockText = (from: number, to: number) =>
  from <= to
    ? `库存：由${from}增加->${to}（增加${to - from}）`
    : `库存：由${from}减少->${to}（减少${from - to}）`

/** How a field moved from the start of its first log entry to the end of its last. */
const lineOf = (entries: SkuLogEntry[], field: string, say: typeof stockText): ChangeLine[] => {
  const own = entries.filter(({ fieldName }) => fieldName === field)
  if (!own.length) return []
  const latest = own.reduce((newest, entry) => (entry.createdTime > newest.createdTime ? entry : newest))
  const [from, to] = [Number(own[0].valueFrom), Number(latest.valueTo)]
  return [{ text: say(from, to), isRise: from <= to }]
}

/** The log of a source, SKU by SKU. */
export const skuChanges = (log: SkuLogEntry[]): SkuChanges[] => {
  const groups = new Map<string, SkuLogEntry[]>()
  for (const entry of log) {
    const key = entry.productCode + entry.properties
    groups.set(key, [...(groups.get(key) ?? []), entry])
  }
  return [...groups].map(([key, entries]) => ({
    key,
    name: entries.at(-1)?.productSku.name ?? '',
    lines: [...lineOf(entries, 'price', priceText), ...lineOf(entries, 'stock', stockText)],
  }))
}
