import { useRef, useState } from 'react'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { emit } from '../core/events'
import { useChange, useEveryInView } from '../core/hooks/lifetime'
import { orderStatus } from '../core/types/order'
import { getEndTimeSrt } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'

/** Counts down what is left to pay an order, and tells once when nothing is. */
export function OrderPayDeadline({ data: order }: { data: AnyOrder }) {
  const { code, status, endPayTime } = order
  const [text, setText] = useState('')
  const hasPassed = useRef(false)
  // A list may reuse this row for another order.
  useChange(`${code} ${status} ${endPayTime}`, () => {
    setText('')
    hasPassed.current = false
  })
  useEveryInView(status === orderStatus.unpaid ? 1000 : null, () => {
    if (hasPassed.current) return
    if (Date.now() <= endPayTime) return setText(`支付时间${getEndTimeSrt(endPayTime).strEndTime}`)
    hasPassed.current = true
    setText('支付时间已过')
    emit('waitPayPastDue', order)
  })
  return <AppText style={[type.note, { color: colors.muted }]}>{text}</AppText>
}
