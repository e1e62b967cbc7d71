import type { Flag } from '../types/basics'
import type { GoodsEvent } from '../types/goods'

/** Whether buyers of goods can claim a refund: an agent may refuse what the source allows. */
export const returnAbleOf = ({
  returnAble,
  product,
}: Pick<GoodsEvent, 'returnAble' | 'product'>): Flag | undefined => returnAble ?? product?.returnAble
