import { useRef, useState } from 'react'
import { emit } from '../core/events'
import { useScreen } from '../core/hooks/useScreen'
import { changeViewAuto } from '../core/routing/open'
import { toast } from '../core/toast'
import { fen2yuan } from '../core/utils/money'
import { amountToPay, lineCodes } from '../core/utils/orderAmounts'
import { PaidOrderCard, type PayableOrder } from './PaidOrderCard'
import { useCashier } from './pay/Cashier'
import { PayPage } from './pay/PayPage'

export interface WalletPaymentOfOrdersParams {
  oderData: PayableOrder[]
  /** The key of the screen that closes, with all above it, after the payment. */
  go_back_key?: string
}

/** Pays unpaid orders of the buyer together. */
export default function WalletPaymentOfOrders({
  oderData: orders = [],
  go_back_key,
}: WalletPaymentOfOrdersParams) {
  const { key, exitView, whenOnTop } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const isPaid = useRef(false)

  /** Replaces this screen, so that the back key does not lead to orders that are paid. */
  const leave = () =>
    whenOnTop(() =>
      changeViewAuto('EventOrderPaySuccess', {
        data: orders,
        go_back_key: go_back_key ?? key,
        noDetail: true,
      }),
    )

  const cashier = useCashier({
    routeName: 'WalletPaymentOfOrders',
    setLoadStatus: setStatus,
    successCallback: () => {
      isPaid.current = true
      emit('taskMerchantManage')
      leave()
    },
    // Orders that have changed meanwhile cannot be paid here any more.
    errorCallback: (_status, resultCode) => {
      if (['status_error', 'amount.changed'].includes(resultCode)) exitView()
    },
  })

  const pay = () => {
    if (isPaid.current) return leave()
    const orderCodes = lineCodes(orders)
    if (!orderCodes) return toast('获取不到订单信息')
    cashier.setPrice(amountToPay(orders))
    cashier.paySubmit('batchProduct', { orderCodes })
  }

  return (
    <PayPage status={status} amount={`￥${fen2yuan(amountToPay(orders))}`} cashier={cashier} onPay={pay}>
      {orders.map(order => (
        <PaidOrderCard key={order.code} order={order} />
      ))}
    </PayPage>
  )
}
