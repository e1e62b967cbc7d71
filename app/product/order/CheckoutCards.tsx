import { useModel } from '../../core/hooks/Model'
import type { GoodsEvent } from '../../core/types/goods'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { OrderPageCard } from './OrderPage'
import { PriceCard } from './PriceCard'
import type { SkuCheckout } from './SkuCheckout'
import { useOrderFigures } from './useOrderFigures'

interface Props {
  checkout: SkuCheckout
  event: GoodsEvent
  /** Goods that are sent show their freight. */
  isSent: boolean
}

/** The price of an order, and the ways to pay it. */
export function CheckoutCards({ checkout, event, isSent }: Props) {
  const figures = useOrderFigures(event, checkout.quotes)
  const [{ isWaiting }] = useModel(checkout.quotes)
  return (
    <>
      {figures && (
        <PriceCard
          figures={figures}
          isWaiting={isWaiting}
          isSent={isSent}
          onCoupons={checkout.chooseCoupons}
          onBalance={checkout.deduct}
        />
      )}
      <OrderPageCard>
        <PayTypeCashier cashier={checkout.cashier} showIcon={false} showText />
      </OrderPageCard>
    </>
  )
}
