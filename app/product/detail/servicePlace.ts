import type { GoodsEvent } from '../../core/types/goods'
import { getTypeCodeType } from '../../core/utils/productLabels'

/** A place on the map, as the map screen takes it. */
export interface ServicePlace {
  addr?: string
  lng?: number
  lat?: number
  name: string
}

/**
 * Where the buyer fetches the goods or is served, as the order will say: at the offer's own place, else at the
 * enterprise. Goods that are sent but collected wait at the selling one. Null for all others.
 */
export const servicePlace = (event: GoodsEvent): ServicePlace | null => {
  const { product, merchant, addressType, address, lng, lat, title } = event
  if (getTypeCodeType(product?.typeCode) !== 'EntityProduct' || addressType === 'user') return null
  const enterprise = product.typeCode === 'logistics' && merchant?.addr ? merchant : product.store
  // An offer without a place of its own may come with the enterprise's.
  if (address && lng && lat)
    return { addr: address, lng, lat, name: address === enterprise?.addr ? enterprise.name : title }
  if (!enterprise?.addr) return null
  return { addr: enterprise.addr, lng: enterprise.lng, lat: enterprise.lat, name: enterprise.name }
}
