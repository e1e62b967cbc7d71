import { useEffect, useRef, useState } from 'react'
import { addressCalls } from '../../core/calls/addresses'
import { listen } from '../../core/events'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ShippingAddressRecord } from '../../core/types/address'

const { customer_address_default } = service(addressCalls)

interface Order {
  /** Told every address that becomes the current one. */
  onAddress?: (address: ShippingAddressRecord) => void
  /** The user has saved none, as far as the platform can tell. */
  onNone?: () => void
  /** Goods that nobody delivers need no address. */
  needed?: boolean
}

/** The buyer's address for an order: the default one, until the buyer picks another. */
export const useShippingAddress = ({ onAddress, onNone, needed = true }: Order = {}) => {
  const [address, setAddress] = useState<ShippingAddressRecord | null>(null)
  const tell = useRef({ onAddress, onNone })
  tell.current = { onAddress, onNone }
  const isPicked = useRef(false)

  const take = (next: ShippingAddressRecord) => {
    setAddress(next)
    tell.current.onAddress?.(next)
  }

  useEffect(() => {
    let isGone = false
    const load = async () => {
      if (!d.user || !needed) return
      const { success, data } = await customer_address_default()
      if (isGone || isPicked.current) return
      if (success && data) take(data)
      else tell.current.onNone?.()
    }
    load()
    const stop = listen('onLoginSuccess', load)
    return () => {
      isGone = true
      stop()
    }
  }, [needed])

  const pick = () => {
    const getAddress = (next: ShippingAddressRecord) => {
      isPicked.current = true
      take(next)
    }
    open('MineAddress', { getAddress })
  }

  return { address, take, pick }
}
