import { useRef, useState } from 'react'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import type { ShippingAddressRecord } from '../../core/types/address'
import { allAddresses, usualAddress } from './usualAddress'

export const ADDRESS_FAILED = '地址加载失败，点击重试'

interface Options {
  /** Called with every address that becomes the current one. */
  onAddress?: (address: ShippingAddressRecord) => void
  /** Called when the user has no saved address. */
  onNone?: () => void
}

/** The buyer's address for an order: the default one, until the buyer picks another. */
export const useShippingAddress = ({ onAddress, onNone }: Options) => {
  const screen = useScreen()
  const [address, setAddress] = useState<ShippingAddressRecord | null>(null)
  const tell = useLatest({ onAddress, onNone })
  const isPicked = useRef(false)
  const [outcome, setOutcome] = useState<'waiting' | 'known' | 'failed'>('waiting')

  const take = (next: ShippingAddressRecord) => {
    setAddress(next)
    tell.current.onAddress?.(next)
  }

  const load = async (): Promise<ShippingAddressRecord | null> => {
    if (!d.user) return null
    const { success, data } = await usualAddress()
    if (screen.isGone || isPicked.current) return null
    setOutcome(success ? 'known' : 'failed')
    if (!success) return null
    if (data) take(data)
    else tell.current.onNone?.()
    return data
  }

  useMount(load)
  useListen('onLoginSuccess', load)

  const shown = useLatest(address)
  /** The buyer may have changed or deleted the address in his book, and come back without a tap on any. */
  useReturn(async () => {
    const { success, data } = await allAddresses()
    const before = shown.current
    if (!success || screen.isGone || !before) return
    const now = data.find(({ id }) => id === before.id)
    if (now) return take(now)
    isPicked.current = false
    setAddress(null)
    load()
  })

  /** Answers the address. The default one is loaded again if that has failed. */
  const ensure = async () => address ?? (outcome === 'known' ? null : load())

  const pick = async () => {
    const picked = await openFor('MineAddress', { isPicker: true })
    if (!picked) return
    isPicked.current = true
    take(picked)
  }

  return { address, load, pick, ensure, hasFailed: !address && outcome === 'failed' }
}
