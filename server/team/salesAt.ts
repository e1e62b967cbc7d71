import type { World } from '../core/world'
import { sweep } from '../trade/sweep'
import { type Sale, sales } from './sales'

/** The sales that count for an enterprise: a refunded line leaves every figure. */
export const salesAt = (world: World, merchantCode: string): Sale[] => {
  // The demo orders record their sales when they are first read.
  sweep(world)
  return sales(world).filter(sale => sale.merchantCode === merchantCode && !sale.isRefunded)
}
