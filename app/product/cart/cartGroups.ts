import type { CartLine } from '../../core/types/cart'
import { areAllChosen } from '../../core/utils/lists'
import { lineKey, linePrice, skuOfLine } from './cartLine'

/** The lines that one store sells. */
export interface CartGroup {
  storeCode: string
  lines: CartLine[]
}

/** A copy of a line with no more pieces than there are. */
const corrected = (line: CartLine): CartLine => {
  const most = line.event.product?.typeCodeEnum === 'VIRTUAL' ? 1 : Number.POSITIVE_INFINITY
  const num = Math.min(line.num, Number(skuOfLine(line)?.stock ?? 0), most)
  return num > 0 ? { ...line, num } : { ...line, num: 0, status: 0 }
}

/** The cart by stores, newest first. */
export const cartGroups = (lines: CartLine[]): CartGroup[] => {
  const groups = new Map<string, CartGroup>()
  for (const line of [...lines].reverse()) {
    const { storeCode } = line.event ?? {}
    if (!storeCode) continue
    const group = groups.get(storeCode) ?? { storeCode, lines: [] }
    group.lines.push(corrected(line))
    groups.set(storeCode, group)
  }
  return [...groups.values()]
}

/** Keys of ticked lines. The cart keeps one selection for buying and one for removing. */
export type Ticked = ReadonlySet<string>

export const tick = (ticked: Ticked, lines: CartLine[], on: boolean): Ticked => {
  const keys = new Set(ticked)
  for (const line of lines) on ? keys.add(lineKey(line)) : keys.delete(lineKey(line))
  return keys
}

export const tickedLines = (groups: CartGroup[], ticked: Ticked): CartLine[] =>
  groups.flatMap(({ lines }) => lines.filter(line => ticked.has(lineKey(line))))

export const isAllTicked = (lines: CartLine[], ticked: Ticked): boolean =>
  areAllChosen(lines, line => ticked.has(lineKey(line)))

/** What lines cost together after their share discounts, and those discounts. */
export const cartTotal = (lines: CartLine[]): { totalPrice: number; totalDiscount: number } => {
  const prices = lines.map(linePrice)
  return {
    totalPrice: prices.reduce((sum, { net }) => sum + net, 0),
    totalDiscount: prices.reduce((sum, { discount }) => sum + discount, 0),
  }
}

/** The same cart with another number of pieces in one line. */
export const withNumber = (groups: CartGroup[], code: string, num: number): CartGroup[] =>
  groups.map(group => ({
    ...group,
    lines: group.lines.map(line => (line.code === code ? { ...line, num } : line)),
  }))
