import { type ComponentType, useState } from 'react'
import { useListen } from '../core/hooks/lifetime'
import type { StandInPayment } from '../core/payStandIn'

export interface PaymentSheetProps {
  payment: StandInPayment
  onClose: () => void
}

/** Stands in for the payment apps in test builds. Its code is loaded with the first payment. */
export function PayStandIn() {
  const [payment, setPayment] = useState<StandInPayment | null>(null)
  const [Sheet, setSheet] = useState<ComponentType<PaymentSheetProps> | null>(null)
  useListen('payStandIn', async asked => {
    const { PaymentSheet } = await import('./PaymentSheet')
    setSheet(() => PaymentSheet)
    setPayment(asked)
  })
  if (!payment || !Sheet) return null
  return <Sheet key={payment.token} payment={payment} onClose={() => setPayment(null)} />
}
