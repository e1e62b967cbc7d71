import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { merchantPayCalls } from '../../core/calls/merchantPay'
import { dialogs } from '../../core/dialog'
import { emit } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import CorporateAccountInformation from './CorporateAccountInformation'

// The load after an event fails. Only what reports a change takes the amount away.
test.each([
  ['merchantCheckIn', 0],
  ['pushesMissed', 1],
] as const)('after %s, %i amounts are left to transfer', async (event, shown) => {
  d.user = { id: '1' } as never
  let isFailing = false
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (!url.endsWith(merchantPayCalls.merchantPayStepInfo.path)) return succeeded(null, '', '') as never
    if (isFailing) return failed(0, 'http.timeout', '网络不给力') as never
    return succeeded({ createdTime: Date.now(), fee: 298_000, feePay: 0, feeUnpay: 298_000 }, '', '') as never
  })
  renderScreen(<CorporateAccountInformation />)
  await screen.findByText('对公转账需缴纳')
  isFailing = true
  await act(async () => emit(event))
  expect(screen.queryAllByText('对公转账需缴纳')).toHaveLength(shown)
})

test('nothing is left to transfer once the order is cancelled, also when the answer to that was lost', async () => {
  d.user = { id: '1' } as never
  const order = { createdTime: Date.now(), fee: 100, feePay: 0, feeUnpay: 100, stepType: 'stepOfflineOnce' }
  let isOpen = true
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(
      async url =>
        succeeded(
          isOpen && url.endsWith(merchantPayCalls.merchantPayStepInfo.path) ? order : null,
          '',
          '',
        ) as never,
    )
  jest.spyOn(httpClient, 'post').mockImplementation(async () => {
    isOpen = false
    return failed(0, 'http.timeout', '网络不给力') as never
  })
  renderScreen(<CorporateAccountInformation />)
  fireEvent.press(await screen.findByText('取消支付'))
  await act(async () => dialogs()[0].buttons[1].onPress?.())
  await screen.findByText(/请勿再转账/)
  expect(screen.queryByText('对公转账需缴纳')).toBeNull()
})

test.each([
  ['pastDuePay', '订单已付清，无需再转账'],
  ['merchantCheckIn', '订单已结束，请勿再转账，结果请到消息中心查看'],
] as const)('an order that is gone after %s reads "%s"', async (event, text) => {
  d.user = { id: '1' } as never
  const { path } = merchantPayCalls.merchantPayStepInfo
  let order: object | null = { createdTime: Date.now(), fee: 100, feePay: 0, feeUnpay: 100 }
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(url.endsWith(path) ? order : null, '', '') as never)
  renderScreen(<CorporateAccountInformation />)
  await screen.findByText('对公转账需缴纳')
  order = null
  await act(async () => emit(event))
  screen.getByText(text)
})
