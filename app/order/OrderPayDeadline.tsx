import { useEffect, useState } from 'react'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { emit } from '../core/events'
import { orderStatus } from '../core/types/order'
import { getEndTimeSrt } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'

/** Counts down what is left to pay an order, and tells once when nothing is. */
export function OrderPayDeadline({ data: order }: { data: AnyOrder }) {
  const { code, status, endPayTime } = order
  const [text, setText] = useState('')

  useEffect(() => {
    setText('')
    if (status !== orderStatus.unpaid) return
    const tick = () => {
      if (Date.now() <= endPayTime) return setText(`支付时间${getEndTimeSrt(endPayTime).strEndTime}`)
      clearInterval(timer)
      setText('支付时间已过')
      emit('waitPayPastDue', order)
    }
    const timer = setInterval(tick, 1000)
    return () => clearInterval(timer)
  }, [code, status, endPayTime])

  return <AppText style={[type.note, { color: colors.muted }]}>{text}</AppText>
}
