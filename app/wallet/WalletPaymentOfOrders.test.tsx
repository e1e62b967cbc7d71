import { act, fireEvent, screen } from '@testing-library/react-native'
import { succeeded } from '../core/answer'
import type { Answer } from '../core/call'
import { listen } from '../core/events'
import { exampleOrder } from '../core/examples/exampleOrder'
import { renderScreen } from '../core/hooks/renderScreen'
import { httpClient } from '../core/httpClient'
import { d } from '../core/state'
import WalletPaymentOfOrders from './WalletPaymentOfOrders'

test('orders load again when their buyer has left before his payment was answered', async () => {
  d.user = { id: '1' } as never
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ WEIXIN_APP: 1 }, '', '') as never)
  let pay = (_: Answer<never>) => {}
  jest.spyOn(httpClient, 'post').mockReturnValue(
    new Promise(answer => {
      pay = answer
    }),
  )
  const reload = jest.fn()
  const stop = listen('taskMerchantManage', reload)
  const { unmount } = renderScreen(<WalletPaymentOfOrders oderData={[exampleOrder()]} />)
  await act(async () => {})
  await act(async () => fireEvent.press(screen.getByText('确认支付')))
  unmount()
  await act(async () => {})
  expect(reload).not.toHaveBeenCalled()
  await act(async () => pay(succeeded(null, '', '') as never))
  expect(reload).toHaveBeenCalledTimes(1)
  stop()
})
