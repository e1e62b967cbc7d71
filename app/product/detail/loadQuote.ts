import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { usualAddress } from '../address/usualAddress'
import { freightTo } from '../freightTo'
import { bUserInputAddress } from '../purchaseCheck'
import type { FreightQuote } from './ProductFreightLine'

/** What it costs to send goods to the user's default address; null while that cannot be told. */
export const loadQuote = async (event: GoodsEvent): Promise<FreightQuote | null> => {
  if (!d.user || !bUserInputAddress(event)) return null
  const provinceCode = (await usualAddress()).data?.provinceCode
  if (!provinceCode) return null
  const answer = await freightTo(event, provinceCode)
  return answer && { provinceCode, answer }
}
