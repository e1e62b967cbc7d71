import { useEffect, useRef, useState } from 'react'
import { listen } from '../../core/events'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import type { ShippingAddressRecord } from '../../core/types/address'
import { usualAddress } from './usualAddress'

export const ADDRESS_FAILED = '地址加载失败，点击重试'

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
  const isGone = useRef(false)
  const [outcome, setOutcome] = useState<'waiting' | 'known' | 'failed'>('waiting')

  const take = (next: ShippingAddressRecord) => {
    setAddress(next)
    tell.current.onAddress?.(next)
  }

  const load = async (): Promise<ShippingAddressRecord | null> => {
    if (!d.user || !needed) return null
    const { success, data } = await usualAddress()
    if (isGone.current || isPicked.current) return null
    setOutcome(success ? 'known' : 'failed')
    if (!success) return null
    if (data) take(data)
    else tell.current.onNone?.()
    return data
  }

  useEffect(() => {
    isGone.current = false
    load()
    const stop = listen('onLoginSuccess', load)
    return () => {
      isGone.current = true
      stop()
    }
  }, [needed])

  /** The address; the default one is asked for again while the platform has not answered. */
  const ensure = async () => address ?? (outcome === 'known' ? null : load())

  const pick = async () => {
    const picked = await openFor('MineAddress', { isPicking: true })
    if (!picked) return
    isPicked.current = true
    take(picked)
  }

  return { address, load, pick, ensure, hasFailed: !address && outcome === 'failed' }
}
