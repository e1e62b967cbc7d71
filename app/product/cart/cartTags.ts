import { colors } from '../../component/theme'
import type { GoodsEvent, PlayType } from '../../core/types/goods'
import { getEventTypeCodeName, getEventTypeName } from '../../core/utils/productLabels'

/** A pill before the title of a cart line. */
export interface CartTag {
  text: string
  color: string
}

export const cartColors = { orange: '#FF6F00', amber: '#FFB74D' }

const KIND_COLORS: Record<string, string> = {
  到店商品: colors.main,
  物流商品: cartColors.orange,
  生鲜商品: colors.success,
}
const PLAYS: PlayType[] = ['original', 'universalRebate', 'inreward']

/** How the goods are handed over, and what kind of offer they are. */
export const cartLineTags = ({ product, addressType, typeCode }: GoodsEvent, isPale = false): CartTag[] => {
  const kind = getEventTypeName(product?.typeCode, addressType)
  const tags = [
    ...(kind ? [{ text: kind, color: KIND_COLORS[kind] ?? cartColors.amber }] : []),
    ...(PLAYS.includes(typeCode) ? [{ text: getEventTypeCodeName(typeCode), color: cartColors.orange }] : []),
  ]
  return isPale ? tags.map(({ text }) => ({ text, color: colors.hint })) : tags
}
