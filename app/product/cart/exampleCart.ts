import { exampleGoods } from '../../core/examples/exampleGoods'
import type { CartLine } from '../../core/types/cart'

type GoodsChanges = Parameters<typeof exampleGoods>[0]

/** A cart line for tests: one pair of white shoes at ¥25, unless said otherwise. */
export const exampleLine = (
  id: string,
  changes: Partial<Omit<CartLine, 'event'>> = {},
  goods: GoodsChanges = {},
): CartLine => ({
  id,
  code: `L${id}`,
  eventCode: 'E1',
  num: 1,
  skuProperties: 'color=白&size=L',
  status: 1,
  onshelfCode: 'O1',
  coupons: [],
  vars: [],
  event: exampleGoods(goods),
  ...changes,
})
