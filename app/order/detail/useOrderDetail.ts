import { useState } from 'react'
import type { ExpressTrace } from '../../core/calls/orders'
import { useDeadline, useListen, useMount } from '../../core/hooks/lifetime'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { orders } from '../../core/orders'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { firstLine, trackingNumberOf } from '../../core/utils/orderLines'
import type { OrderCommand } from '../commands/orderCommands'
import { runCommand } from '../commands/runCommand'
import { memberOrderApi } from '../services/memberOrderApi'

/** When an order ends by itself: unpaid, or because the time to collect it is over. */
const deadlineOf = ({ status, endPayTime, dueTime }: BatchOrder) => {
  if (status === orderStatus.unpaid) return endPayTime
  return status === orderStatus.paid ? dueTime : undefined
}

/**
 * An order with the trace of its parcel, for the details of buyer and seller. It follows changes of orders.
 */
export function useOrderDetail(orderCodes = '', onLoaded?: (order: BatchOrder) => void) {
  const { latest } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('loading')
  const [order, setOrder] = useState<BatchOrder | null>(null)
  const [trace, setTrace] = useState<ExpressTrace | null>(null)
  const shown = useLatest(order)

  const load = async () => {
    const answer = await latest(memberOrderApi.getUserOrderDetail({ orderCodes }))
    if (!answer) return
    // After a failure the earlier order stays.
    const loaded: BatchOrder | null = answer.data ?? shown.current
    setOrder(loaded)
    setStatus('content')
    if (!loaded) return
    onLoaded?.(loaded)
    const number = trackingNumberOf(loaded)
    if (!number || firstLine(loaded)?.typeCode !== 'logistics') return
    const traced = await latest(orders.express_trace(number), 'trace')
    if (traced) setTrace(traced.data)
  }
  useMount(load)
  useListen('taskMerchantManage', load)
  useDeadline(order && deadlineOf(order), load)

  const setBusy = (isBusy: boolean) => setStatus(isBusy ? 'loading' : 'content')

  return {
    order,
    status,
    trace,
    setBusy,
    reload: () => {
      setStatus('loading')
      load()
    },
    run: (command: OrderCommand, done?: () => void) => runCommand(command, order!, { busy: setBusy, done }),
  }
}
