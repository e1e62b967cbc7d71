import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import { totalStock } from '../skuMap'

/** Why goods cannot go into the cart, whatever is chosen of them; "" when they can. */
export const cartRefusal = (event?: GoodsEvent): string => {
  if (!event || !totalStock(event)) return '库存不足'
  if (event.product.typeCode === 'estate') return '房地产项目不支持加入购物车'
  return Number(event.status) === ON_SHELF ? '' : '该商品已失效，暂不支持购买'
}
