import { get, givesList, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'
import type { ShippingAddressRecord } from '../types/address'

export const addressCalls = {
  /** An empty `id` makes a new address; `isDefault` 1 makes it the user's default one. */
  saveAddress: post(`${REMOTE_URL}/personal/address/save`, params<ShippingAddressRecord>, givesNothing),
  addressList: get(`${REMOTE_URL}/personal/address/list`, () => ({}), givesList<ShippingAddressRecord>),
  deleteAddress: post(`${REMOTE_URL}/personal/address/delete`, (id: string) => ({ id }), givesNothing),
  /** Null while the user has saved none. */
  customer_address_default: get(
    `${REMOTE_URL}/personal/address/default`,
    () => ({}),
    givesOrNull<ShippingAddressRecord>,
  ),
}
