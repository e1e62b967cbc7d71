import { AppState } from 'react-native'
import { emit } from '../core/events'
import { d } from '../core/state'
import type { User } from '../core/types/user'
import { AlertDialog } from '../core/utils/alerts'
import { watchMissedOrders } from './missedOrders'

jest.mock('../core/utils/alerts')

const paid = { orderCode: 'B1', operation: 'pay', role: 'store' }

test.each([
  ['that came while the app was away', 'background', paid, false, 1],
  ['that came while the app was in use', 'active', paid, false, 0],
  ["of the buyer's own payment", 'background', { ...paid, role: 'customer' }, false, 0],
  ['of a kind that was switched off', 'background', { ...paid, isSilent: true }, false, 0],
  ['whose notification was tapped', 'background', paid, true, 0],
] as const)('the dialog for an order push %s', (_, state, push, isTapped, dialogs) => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  d.user = { id: '1' } as User
  const watch = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} })
  const stop = watchMissedOrders()
  AppState.currentState = state
  emit('orderNotification', push)
  watch.mock.calls[0][1]('active')
  if (isTapped) emit('orderNotificationOpen', push)
  jest.runAllTimers()
  stop()
  expect(AlertDialog).toHaveBeenCalledTimes(dialogs)
})
