import type { Answer } from '../../core/call'
import { addressCalls } from '../../core/calls/addresses'
import { service } from '../../core/service'
import type { ShippingAddressRecord } from '../../core/types/address'

const { customer_address_default, addressList } = service(addressCalls)

export const allAddresses = addressList

/** The default address. A user without one may have a single address, which then counts. */
export const usualAddress = async (): Promise<Answer<ShippingAddressRecord | null>> => {
  const chosen = await customer_address_default()
  if (!chosen.success || chosen.data) return chosen
  const all = await addressList()
  return all.success && all.data.length === 1 ? { ...chosen, data: all.data[0] } : chosen
}
