import type { GoodsEvent } from '../../core/types/goods'
import { EXPIRED, OFF_SHELF, ON_SHELF } from '../../core/types/source'
import { format, getEndTimeSrt, twoDigits } from '../../core/utils/dates'
import { priceRange } from '../../core/utils/priceNumberUtils'

const STATES: Record<number, string> = { [ON_SHELF]: '已上架', [OFF_SHELF]: '已下架', [EXPIRED]: '已过期' }
const SOURCE_WORDS: Record<string, string> = { agent: '货源', self_sell: '仓储' }

/** What keeps the source of ended goods from being published again, such as "仓储已下架"; else "". */
export const sourceTrouble = ({ product: { status, sourceType } }: GoodsEvent): string =>
  status === OFF_SHELF || status === EXPIRED ? (SOURCE_WORDS[sourceType] ?? '') + STATES[status] : ''

export const endedStateText = (goods: GoodsEvent): string =>
  goods.product.status === ON_SHELF ? '' : sourceTrouble(goods) || (STATES[goods.status] ?? '')

export const endedPrice = ({ onshelf }: GoodsEvent): string => {
  const prices = onshelf?.onshelfSkus?.length ? onshelf.onshelfSkus.map(sku => sku.price) : [0]
  return priceRange(Math.min(...prices), Math.max(...prices))
}

export const endedTimeText = (endTime?: number | null, now = Date.now()): string => {
  if (!endTime) return ''
  if (endTime <= now) return `${format(endTime, 'YYYY.MM.DD')}结束`
  const { day, hour, minute, second } = getEndTimeSrt(endTime, now)
  const clock = [hour, minute, second].map(twoDigits).join(' : ')
  return `${day ? `${day}天 ` : ''}${clock}后结束`
}
