import { useRef, useState } from 'react'
import { useDeadline, useListen, useMount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useLatest } from '../../core/hooks/useLatest'
import { useScreen } from '../../core/hooks/useScreen'
import { orders } from '../../core/orders'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { firstLine, trackingNumberOf } from '../../core/utils/orderLines'
import { writesSoFar } from '../../core/writes'
import type { LoadedTrace } from '../blocks/OrderLogisticsBlock'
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
  const [trace, setTrace] = useState<LoadedTrace>(null)
  const shown = useLatest(order)
  /** How many changes the user had made on the platform when the order was loaded. */
  const known = useRef(0)

  const loadTrace = async (sent: BatchOrder) => {
    const number = trackingNumberOf(sent)
    if (!number || firstLine(sent)?.typeCode !== 'logistics') return
    const traced = await latest(orders.express_trace(number), 'trace')
    if (traced) setTrace(traced.success ? traced.data : 'failed')
  }

  const load = async () => {
    const changes = writesSoFar()
    const answer = await latest(memberOrderApi.getUserOrderDetail({ orderCodes }))
    if (!answer) return
    // After a failure the earlier order stays, unless the user may have changed it: paid, for example.
    const earlier = changes === known.current ? shown.current : null
    if (answer.success) known.current = changes
    const loaded: BatchOrder | null = answer.data ?? earlier
    setOrder(loaded)
    setStatus('content')
    if (!loaded) return
    onLoaded?.(loaded)
    await loadTrace(loaded)
  }
  useMount(load)
  useFocus(() => {
    if (order && trace === 'failed') loadTrace(order)
  })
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
