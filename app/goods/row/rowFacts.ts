import type { GoodsEvent } from '../../core/types/goods'
import {
  DELETED,
  EXPIRED,
  IN_REVIEW,
  OFF_SHELF,
  ON_SHELF,
  type SourceRecord,
  TAKEN_DOWN,
} from '../../core/types/source'
import { getEndTimeSrt } from '../../core/utils/dates'
import { sum } from '../../core/utils/numbers'
import { priceRange, runningMin } from '../../core/utils/priceNumberUtils'
import { getTypeCodeType } from '../../core/utils/productLabels'

const GOODS_STATES: Record<number, string> = {
  [OFF_SHELF]: '已下架',
  [EXPIRED]: '已过期',
  [TAKEN_DOWN]: '商品被下架',
}

const SOURCE_STATES: Record<number, string> = {
  [DELETED]: '货源已删除',
  [OFF_SHELF]: '货源已下架',
  [EXPIRED]: '货源已过期',
  [TAKEN_DOWN]: '货源被下架',
}

const KIND_TAGS: Record<string, string> = {
  virtual: '虚拟商品',
  deposit: '定金商品',
  logistics: '物流商品',
  service: '到店商品',
}

export const goodsStateText = (status: number): string => GOODS_STATES[status] ?? ''
export const sourceStateText = (status: number): string => SOURCE_STATES[status] ?? ''

/** Why goods on a source of this status cannot be edited or copied; "" when they can. */
export const sourceRefusal = (status: number): string =>
  status in SOURCE_STATES ? `该商品的${SOURCE_STATES[status === TAKEN_DOWN ? OFF_SHELF : status]}` : ''

export const nextShelfStatus = (status: number): 1 | 2 =>
  status === OFF_SHELF || status === TAKEN_DOWN ? ON_SHELF : OFF_SHELF

export const shelfWord = (status: number): string => (status === ON_SHELF ? '下架' : '上架')

/** The text at the head of a row; an estate has its badge instead. */
export const kindLabel = (typeCode: string): string => {
  if (typeCode === 'estate') return ''
  if (getTypeCodeType(typeCode) === 'EntityProduct') return '实体商品'
  return typeCode === 'deposit' ? '虚拟商品·定金' : '虚拟商品'
}

export const kindTag = (typeCode?: string, addressType?: string | null): string =>
  typeCode === 'logistics' && addressType === 'merchant' ? '到店商品' : (KIND_TAGS[typeCode ?? ''] ?? '')

export const deadlineText = (endTime?: number | null, now = Date.now()): string =>
  endTime ? getEndTimeSrt(endTime, now, '活动').strEndTime : '未设定截止时间'

/** The red lines under goods. Only an agent's row says that they wait for a review. */
export const goodsNotes = ({ status, currentAuditEventSub, memo }: GoodsEvent, isAgent = false): string[] => {
  const reason = currentAuditEventSub?.reasonName
  if (status === TAKEN_DOWN && reason) return [`下架原因：${reason}`]
  if (status === OFF_SHELF && memo) return [memo]
  return status === IN_REVIEW && isAgent ? ['待客服审核'] : []
}

export const canCopy = ({ addressType, product }: GoodsEvent, merchantType?: string): boolean =>
  merchantType !== '365' && !(addressType === 'merchant' && product.typeCode === 'logistics')

/** The pieces of a source, whose record may tell them by SKU only. */
export const stockText = ({ stock, skus }: Pick<SourceRecord, 'stock' | 'skus'>): string =>
  `库存：${stock ?? sum((skus ?? []).map(sku => sku.stock))}`

/** The range of a source's factory prices. */
export const factoryPrice = ({ skus }: Pick<SourceRecord, 'skus'>): string => {
  const prices = skus?.map(sku => sku.price) ?? []
  return priceRange(runningMin(prices), Math.max(0, ...prices))
}
