import { service } from '../core/service'
import type { ProductFreight } from '../core/types/freight'
import type { GoodsEvent } from '../core/types/goods'
import { productCalls } from './calls'

const { logisics_temple_info } = service(productCalls)

/** What the goods' template charges in a province; null when that cannot be told, or nothing is charged. */
export const freightTo = async (event: GoodsEvent, provinceCode: string): Promise<ProductFreight | null> => {
  const { success, data } = await logisics_temple_info(event.product.code, JSON.stringify([provinceCode]))
  return success ? data : null
}
