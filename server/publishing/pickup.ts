import type { PickupAddressRecord } from '../../app/core/types/address'
import { pickupCalls } from '../../app/goods/publish/calls'
import { answers, type Received } from '../core/answers'
import { piece } from '../core/world'
import { requireStockRight } from '../goods/access'

/** The pick-up address that each enterprise has saved last. */
const pickupAddresses = piece(() => new Map<string, PickupAddressRecord>())

/** Null unless a whole address was sent. */
export const pickupIn = (sent: Received<PickupAddressRecord>): PickupAddressRecord | null => {
  const { provinceName, provinceCode, cityName, cityCode, areaName, areaCode, street, linkman, phone } = sent
  const texts = { provinceName, provinceCode, cityName, cityCode, areaName, areaCode, street, linkman, phone }
  if (!Object.values(texts).every(Boolean)) return null
  return { ...texts, lng: Number(sent.lng) || 0, lat: Number(sent.lat) || 0 } as PickupAddressRecord
}

export const pickupEndpoints = answers(pickupCalls, {
  merchant_address_select({ merchantCode = '' }, { world, user }) {
    requireStockRight(world, user, merchantCode)
    return pickupAddresses(world).get(merchantCode) ?? null
  },

  merchant_address_save({ merchantCode = '', ...sent }, { world, user }) {
    const address = pickupIn(sent)
    if (!address) return null
    requireStockRight(world, user, merchantCode)
    pickupAddresses(world).set(merchantCode, address)
    return null
  },
})
