import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { usualAddress } from '../address/usualAddress'
import { freightTo } from '../freightTo'
import { bUserInputAddress } from '../purchaseCheck'
import type { FreightQuote } from './ProductFreightLine'

/** What it costs to send goods to the user's default address: null without one, undefined when that did not load. */
export const loadQuote = async (event: GoodsEvent): Promise<FreightQuote | null | undefined> => {
  if (!d.user || !bUserInputAddress(event)) return null
  const { success, data: address } = await usualAddress()
  if (!success) return undefined
  if (!address?.provinceCode) return null
  const { provinceCode } = address
  const answer = await freightTo(event, provinceCode)
  return answer ? { provinceCode, answer } : undefined
}
