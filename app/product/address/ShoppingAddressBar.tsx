import { type Ref, useImperativeHandle } from 'react'
import { useUser } from '../../core/hooks/useData'
import type { ShippingAddressRecord } from '../../core/types/address'
import { AddressCard, AddressCardSkeleton } from './AddressCard'
import { ADDRESS_FAILED, useShippingAddress } from './useShippingAddress'

export interface ShoppingAddressHandle {
  backAddress: () => ShippingAddressRecord | null
  /** Asks for the default address again, if the platform has not answered. */
  ensure: () => Promise<ShippingAddressRecord | null>
  /** Why an order to the shown address has to wait: it has changed in the address book. "" when it can go. */
  renew: () => Promise<string>
}

interface Props {
  /** Called with every address that the bar takes, and with null when it was deleted. */
  onAddress?: (address: ShippingAddressRecord | null) => void
  tips?: string
  ref?: Ref<ShoppingAddressHandle>
}

/** The address of a checkout: the buyer's default one, or another out of the address book. */
export function ShoppingAddressBar({ onAddress, tips = '请添加收货地址', ref }: Props) {
  const { address, pick, renew, ensure, hasFailed, isMissing } = useShippingAddress({ onAddress })
  const user = useUser()
  useImperativeHandle(ref, () => ({ backAddress: () => address, ensure, renew }))
  if (hasFailed) return <AddressCard address={null} tips={ADDRESS_FAILED} onPress={ensure} />
  if (user && !address && !isMissing) return <AddressCardSkeleton />
  return <AddressCard address={address} tips={tips} onPress={pick} />
}
