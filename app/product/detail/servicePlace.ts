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
 * Where the buyer fetches the goods or is served: in the store that the product names, else at the offer's
 * own place. Goods that are sent but collected wait at the selling enterprise. Null for all others.
 */
export const servicePlace = (event: GoodsEvent): ServicePlace | null => {
  const { product, merchant, addressType } = event
  if (getTypeCodeType(product?.typeCode) !== 'EntityProduct' || addressType === 'user') return null
  let place: ServicePlace | null = null
  if (event.address && event.lng && event.lat) {
    place = { addr: event.address, lng: event.lng, lat: event.lat, name: '' }
  }
  const { store } = product
  if (store?.lng && store.lat) place = { addr: store.addr, lng: store.lng, lat: store.lat, name: store.name }
  if (product.typeCode === 'logistics' && addressType === 'merchant' && merchant) {
    const { addr, lng, lat, name } = merchant
    place = { addr: addr || place?.addr, lng, lat, name }
  }
  return place
}
