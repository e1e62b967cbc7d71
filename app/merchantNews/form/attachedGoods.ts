import type { GoodsEvent } from '../../core/types/goods'

export const MOST_GOODS = 6

/** Goods of the business-card mall cannot be attached. */
export const goodsRefusal = ({ typeCode }: GoodsEvent): string =>
  typeCode === 'inreward' ? '不能携带名片商城商品' : ''

/** Why the chosen goods cannot be attached; empty when they can. An older post may hold goods that are refused today. */
export const choiceRefusal = (chosen: GoodsEvent[]): string =>
  chosen.length > MOST_GOODS
    ? `最多选择${MOST_GOODS}个商品，请移除多余商品`
    : (chosen.map(goodsRefusal).find(Boolean) ?? '')
