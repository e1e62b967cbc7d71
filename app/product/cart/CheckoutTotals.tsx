import { StyleSheet } from 'react-native'
import { fen2yuan } from '../../core/utils/money'
import { OrderCard } from '../order/OrderPage'
import { CheckoutRow } from './CheckoutRow'
import type { CartStoreOrder } from './checkout'

interface Props {
  stores: CartStoreOrder[]
  /** The goods after their share discounts, and those discounts. */
  totalPrice: number
  totalDiscount: number
}

/** The sums over all stores of a checkout. */
export function CheckoutTotals({ stores, totalPrice, totalDiscount }: Props) {
  const freight = stores.reduce((sum, { logisticsPrice = 0 }) => sum + logisticsPrice, 0)
  return (
    <OrderCard>
      <CheckoutRow label="总商品原价">{`¥${fen2yuan(totalPrice + totalDiscount)}`}</CheckoutRow>
      <CheckoutRow label="总分享优惠">{`¥-${fen2yuan(totalDiscount)}`}</CheckoutRow>
      <CheckoutRow label="总物流运费">{`¥${fen2yuan(freight)}`}</CheckoutRow>
    </OrderCard>
  )
}

const _styles = StyleSheet.create({})
