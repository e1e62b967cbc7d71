import { type AnyOrder, firstLine } from '../../core/utils/orderLines'
import { getTypeCodeType } from '../../core/utils/productLabels'
import type { Place } from '../openPlace'

/** Whether the goods go to the buyer's address. */
export const isDelivered = (order: AnyOrder): boolean =>
  firstLine(order)?.typeCode === 'logistics' && order.addressType === 'user' && !order.toShop

export const isVirtual = (order: AnyOrder): boolean =>
  getTypeCodeType(firstLine(order)?.typeCode) === 'VirtualProduct'

/** Where the buyer goes: to the store, or for virtual goods to their event. */
export const visitedPlace = (order: AnyOrder): Place => {
  const line = firstLine(order)
  if (line?.typeCode === 'estate') {
    return { addr: line.eventAddress, lng: Number(line.eventLng), lat: Number(line.eventLat) }
  }
  if (!isVirtual(order)) return { addr: order.address, lng: order.lng, lat: order.lat }
  const { store, eventAddress, eventLng, eventLat } = order
  return {
    addr: store?.storeAddr || eventAddress,
    lng: store?.storeLng || eventLng,
    lat: store?.storeLat || eventLat,
  }
}
