import { service } from '../core/service'
import { BY_PIECE, FREE, type ProductFreight } from '../core/types/freight'
import type { GoodsEvent } from '../core/types/goods'
import { productCalls } from './calls'

const { logisics_temple_info } = service(productCalls)

/**
 * What the goods' template charges in a province; null when that cannot be told. Goods that have lost their template
 * since they were loaded ship free.
 */
export const freightTo = async (event: GoodsEvent, provinceCode: string): Promise<ProductFreight | null> => {
  const { success, data } = await logisics_temple_info(event.product.code, JSON.stringify([provinceCode]))
  if (!success) return null
  const free = { provinceCode, provinceName: '', areaType: FREE } as const
  return data ?? { chargeType: BY_PIECE, chargerDetailList: [free] }
}
