import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { deals } from '../trade/deals'
import { billsOf } from '../wallet/sums'

/** What an order has brought its seller, or its supplier. */
export interface Earning {
  orderCode: string
  sellerCode: string
  supplierCode: string
  amount: number
  time: number
}

/**
 * What an enterprise has earned on its own sales and on what its agents sold of its goods. It is read from its owner's
 * bills, so that all figures agree with his wallet.
 */
export const earningsAt = (world: World, merchantCode: string): Earning[] =>
  billsOf(world, findEnterprise(world, merchantCode).userId).flatMap(
    ({ type, relationType, relationCode: orderCode, amount, tradingTime: time }) => {
      const isOfOrder = type === 'type_income' && relationType === 'relation_type_customer_order'
      const order = isOfOrder && deals(world).get(orderCode)?.order
      if (!order) return []
      const { onshelfStoreCode: sellerCode, storeCode: supplierCode } = order
      const isItsOwn = sellerCode === merchantCode || supplierCode === merchantCode
      return isItsOwn ? [{ orderCode, sellerCode, supplierCode, amount, time }] : []
    },
  )
