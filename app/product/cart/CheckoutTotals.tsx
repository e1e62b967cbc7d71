import { fen2yuan } from '../../core/utils/money'
import { OrderPageCard } from '../order/OrderPage'
import { CheckoutRow } from './CheckoutRow'
import type { CartStoreOrder } from './checkout'
import { freightText } from './checkoutFreight'

interface Props {
  stores: CartStoreOrder[]
  hasAddress: boolean
  /** The goods after their share discounts, and those discounts. */
  totalPrice: number
  totalDiscount: number
}

/** The sums over all stores of a checkout. */
export function CheckoutTotals({ stores, hasAddress, totalPrice, totalDiscount }: Props) {
  return (
    <OrderPageCard>
      <CheckoutRow label="总商品原价">{`¥${fen2yuan(totalPrice + totalDiscount)}`}</CheckoutRow>
      <CheckoutRow label="总分享优惠">{`¥${totalDiscount ? '-' : ''}${fen2yuan(totalDiscount)}`}</CheckoutRow>
      <CheckoutRow label="总物流运费">{freightText(stores, hasAddress)}</CheckoutRow>
    </OrderPageCard>
  )
}
