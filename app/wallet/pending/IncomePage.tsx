import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { useMount } from '../../core/hooks/lifetime'
import { useLoading } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import type { UserSettlement } from '../../core/types/settlement'
import { billCalls, type PricedOrder } from '../calls'
import { IncomeDetail } from './IncomeDetail'

const { customer_order_info } = service(billCalls)

export interface IncomeDetailParams {
  data: UserSettlement
}

interface Props extends IncomeDetailParams {
  title: string
  /** The code of the order whose price and freight are shown. */
  orderCode?: string
  tipper?: string
}

/** The page of one income that is still on its way. */
export function IncomePage({ title, data, orderCode, tipper }: Props) {
  const { status, during } = useLoading()
  const [order, setOrder] = useState<PricedOrder>()

  useMount(async () => {
    if (!orderCode) return
    const answer = await during(customer_order_info(orderCode))
    if (answer.success) setOrder(answer.data)
  })

  return (
    <Page back title={title} status={status}>
      <IncomeDetail bill={data} order={order} tipper={tipper} />
    </Page>
  )
}
