import { useRef } from 'react'
import { useChange, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { BalancePassword, type BalancePasswordHandle } from '../../wallet/pay/BalancePassword'
import type { SkuCheckout } from './SkuCheckout'

interface Props {
  checkout: SkuCheckout
  /** What is paid, as the sheet names it. */
  payType?: string
}

/** Asks for the pay password when the balance pays its part of an order. It stands beside the page. */
export function CheckoutPassword({ checkout, payType }: Props) {
  const [{ deduction }] = useModel(checkout)
  const sheet = useRef<BalancePasswordHandle>(null)
  useChange(deduction, () => sheet.current?.ask(deduction?.amount))
  useUnmount(checkout.leave)
  return (
    <BalancePassword
      ref={sheet}
      routeName={checkout.page.routeName}
      payType={payType}
      setLoadStatus={checkout.setStatus}
      onPassword={checkout.submitPay}
    />
  )
}
