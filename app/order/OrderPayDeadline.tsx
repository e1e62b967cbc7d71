import { useState } from 'react'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { emit } from '../core/events'
import { useChange, useEvery } from '../core/hooks/lifetime'
import { orderStatus } from '../core/types/order'
import { getEndTimeSrt } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'

const PASSED = '支付时间已过'

/** Counts down what is left to pay an order, and tells once when nothing is. */
export function OrderPayDeadline({ data: order }: { data: AnyOrder }) {
  const { code, status, endPayTime } = order
  const [text, setText] = useState('')
  // A list may reuse this row for another order.
  useChange(`${code} ${status} ${endPayTime}`, () => setText(''))
  const isRunning = status === orderStatus.unpaid && text !== PASSED
  useEvery(isRunning ? 1000 : null, () => {
    if (Date.now() <= endPayTime) return setText(`支付时间${getEndTimeSrt(endPayTime).strEndTime}`)
    setText(PASSED)
    emit('waitPayPastDue', order)
  })
  return <AppText style={[type.note, { color: colors.muted }]}>{text}</AppText>
}
