import { AppState } from 'react-native'
import { listen } from '../core/events'
import { d } from '../core/state'
import type { OrderPush } from '../core/types/pushes'
import { AlertDialog } from '../core/utils/alerts'
import { openOrder } from './pushOpenings'

/** Milliseconds in which the tap on a notification, which may be what brought the app back, is reported. */
const TAP_REPORT = 1000

/** A buyer who pays in another app needs no word of it, and nobody wants one that he has switched off. */
const isUnwanted = ({ operation, role, isSilent }: OrderPush) =>
  isSilent || (operation === 'pay' && role !== 'store')

/** Tells a returning user of the last order that changed while he was away. Answers the function that stops it. */
export const watchMissedOrders = (): (() => void) => {
  let missed: OrderPush | null = null
  let timer: ReturnType<typeof setTimeout> | undefined

  const tell = () => {
    const push = missed
    missed = null
    if (push && d.user) AlertDialog('温馨提示', '您有新的订单状态', () => openOrder(push), null, '前往查看')
  }

  const stopArrivals = listen('orderNotification', push => {
    if (AppState.currentState === 'background' && push?.orderCode && !isUnwanted(push)) missed = push
  })
  const stopTaps = listen('orderNotificationOpen', () => {
    missed = null
  })
  const appState = AppState.addEventListener('change', state => {
    clearTimeout(timer)
    if (state === 'active' && missed) timer = setTimeout(tell, TAP_REPORT)
  })

  return () => {
    clearTimeout(timer)
    stopArrivals()
    stopTaps()
    appState.remove()
  }
}
