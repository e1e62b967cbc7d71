import { type Ref, useImperativeHandle } from 'react'
import type { ShippingAddressRecord } from '../../core/types/address'
import { AddressCard } from './AddressCard'
import { useShippingAddress } from './useShippingAddress'

export interface ShoppingAddressHandle {
  backAddress: () => ShippingAddressRecord | null
}

interface Props {
  /** Told every address that the bar takes. */
  addressCallBack?: (address: ShippingAddressRecord) => void
  tips?: string
  ref?: Ref<ShoppingAddressHandle>
}

/** The address of a checkout: the buyer's default one, or another out of the address book. */
export function ShoppingAddressBar({ addressCallBack, tips = '请添加收货地址', ref }: Props) {
  const { address, pick } = useShippingAddress({ onAddress: addressCallBack })
  useImperativeHandle(ref, () => ({ backAddress: () => address }))
  return <AddressCard address={address} tips={tips} onPress={pick} />
}
