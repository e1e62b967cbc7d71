import { useRef, useState } from 'react'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { d } from '../../core/state'
import type { ShippingAddressRecord } from '../../core/types/address'
import { deliveryOf } from '../orderParams'
import { allAddresses, usualAddress } from './usualAddress'

export const ADDRESS_FAILED = '地址加载失败，点击重试'
const CHANGED = '收货地址已修改，请确认后再提交'
const DELETED = '收货地址已删除，请重新选择'

interface Options {
  /** Called with every address that becomes the current one, and with null when the current one was deleted. */
  onAddress?: (address: ShippingAddressRecord | null) => void
  /** Called when the buyer has to type an address: he has saved none, or has deleted the last one. */
  onNone?: () => void
}

const sentParts = (address: ShippingAddressRecord): string => JSON.stringify(deliveryOf(address))

/** The buyer's address for an order: the default one, until the buyer picks another. */
export const useShippingAddress = ({ onAddress, onNone }: Options) => {
  const screen = useScreen()
  const [address, setAddress] = useState<ShippingAddressRecord | null>(null)
  /** The current address, also before it is drawn. */
  const current = useRef<ShippingAddressRecord | null>(null)
  const tell = useLatest({ onAddress, onNone })
  /** The buyer has picked an address, or deleted the one in use and has others: the default one does not take its place. */
  const isPicked = useRef(false)
  const [outcome, setOutcome] = useState<'waiting' | 'known' | 'failed'>('waiting')

  const take = (next: ShippingAddressRecord | null) => {
    current.current = next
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

  /** Takes the default address, which the buyer has just saved. */
  const loadSaved = () => {
    isPicked.current = false
    setOutcome('waiting')
    return load()
  }

  /**
   * Takes the current address as the address book has it now. Answers why an order has to wait until the buyer has
   * looked at it; "" when nothing has changed. With `followsDefault` another default address takes the place of one
   * that the buyer has not picked.
   */
  const renew = async (followsDefault = false): Promise<string> => {
    const before = current.current
    if (!before) return ''
    const { success, message, data } = await allAddresses()
    if (!success) return message
    if (current.current !== before) return current.current ? CHANGED : DELETED
    const usual = followsDefault && !isPicked.current && data.find(({ isDefault }) => isDefault === 1)
    const now = usual || data.find(({ id }) => id === before.id)
    if (now && sentParts(now) === sentParts(before)) return ''
    take(now ?? null)
    if (now) return CHANGED
    isPicked.current = data.length > 0
    setOutcome('known')
    if (!data.length) tell.current.onNone?.()
    return DELETED
  }

  // The buyer may have changed the address book, and come back without a tap on any address.
  useReturn(() => (current.current ? renew(true) : load()))

  /** Answers the address. The default one is loaded again if that has failed. */
  const ensure = async () => current.current ?? (outcome === 'known' ? null : load())

  const pick = async () => {
    const picked = await openFor('MineAddress', { isPicker: true })
    if (!picked) return
    isPicked.current = true
    take(picked)
  }

  return {
    address,
    loadSaved,
    pick,
    renew,
    ensure,
    hasFailed: !address && outcome === 'failed',
    /** The buyer has to choose an address, or to type one. */
    isMissing: !address && outcome === 'known',
  }
}
