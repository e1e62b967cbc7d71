import '../../../e2e/routes/nativeFakes'
import { act, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import MerchantAddServices from './MerchantAddServices'

jest.mock('../../wallet/pay/PayTypeCashier', () => ({
  PayTypeCashier: class extends require('react').Component {
    render = () => null
  },
}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a paid package is announced, so that a live room reads its time again', async () => {
  d.user = { id: '2008' } as never
  const fee = { fee: 30_000, text: '', list: [] }
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(url.endsWith('/fee') ? fee : [], '', '') as never)
  const heard = jest.fn()
  const stop = listen('pastDuePay', heard)
  renderScreen(<MerchantAddServices />, 'buy')
  await screen.findByText('¥300.00')
  expect(heard).not.toHaveBeenCalled()

  await act(async () =>
    screen
      .UNSAFE_getByType(PayTypeCashier)
      .props.cashier.options.successCallback(200, '', '支付成功', null, {}),
  )
  expect(heard).toHaveBeenCalledTimes(1)
  stop()
})

test('a package counts as bought by its own name, and once all its parts are', async () => {
  d.user = { id: '2008', merchantCode: 'M1' } as never
  const answers: Record<string, object[]> = {
    list: [
      { code: 'both', name: '工具包', nodes: [{ code: 'a' }, { code: 'b' }] },
      { code: 'half', name: '礼包', nodes: [{ code: 'a' }, { code: 'c' }] },
      { code: 'whole', name: '开店包', nodes: [{ code: 'c' }] },
    ],
    bought: ['a', 'b', 'whole'].map(serviceCode => ({ serviceCode, serviceName: serviceCode })),
  }
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(answers[url.split('/').at(-1)!] ?? [], '', '') as never)
  renderScreen(<MerchantAddServices />, 'buy')
  expect(await screen.findAllByText('已购买')).toHaveLength(2)
})
