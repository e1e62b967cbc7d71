import { type Ref, useImperativeHandle } from 'react'
import type { ShippingAddressRecord } from '../../core/types/address'
import { AddressCard } from './AddressCard'
import { ADDRESS_FAILED, useShippingAddress } from './useShippingAddress'

export interface ShoppingAddressHandle {
  backAddress: () => ShippingAddressRecord | null
  /** Asks for the default address again, if the platform has not answered. */
  ensure: () => Promise<ShippingAddressRecord | null>
}

interface Props {
  /** Called with every address that the bar takes. */
  onAddress?: (address: ShippingAddressRecord) => void
  tips?: string
  ref?: Ref<ShoppingAddressHandle>
}

/** The address of a checkout: the buyer's default one, or another out of the address book. */
export function ShoppingAddressBar({ onAddress, tips = '请添加收货地址', ref }: Props) {
  const { address, pick, ensure, hasFailed } = useShippingAddress({ onAddress })
  useImperativeHandle(ref, () => ({ backAddress: () => address, ensure }))
  if (hasFailed) return <AddressCard address={null} tips={ADDRESS_FAILED} onPress={ensure} />
  return <AddressCard address={address} tips={tips} onPress={pick} />
}
