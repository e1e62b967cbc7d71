import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { failed, succeeded } from '../../core/answer'
import { emit, listen } from '../../core/events'
import { exampleGoods, specs } from '../../core/examples/exampleGoods'
import { httpClient } from '../../core/httpClient'
import { payOrders } from '../../core/payOrders'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { GoodsCoupon } from '../../core/types/coupon'
import { productDetailApi } from '../../product/productDetailApi'
import { choose } from '../../product/productState'
import { firstSelection } from '../../product/skuSelection'
import { DepositPurchase } from './DepositPurchase'
import { depositSelection } from './deposit'

jest.mock('../../product/order/CheckoutCards', () => ({ CheckoutCards: () => null }))
jest.mock('../../product/order/CheckoutPassword', () => ({ CheckoutPassword: () => null }))

test('a coupon that loads after the tap is shown before the deposit is ordered with it', async () => {
  d.user = { id: '7', code: 'U7', nickname: '林', phone: '13800000000' } as never
  const toasts: string[] = []
  listen('toast', ({ message }) => toasts.push(message))
  const sent = jest.spyOn(httpClient, 'post').mockResolvedValue(failed(400, 'refused', ''))
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([], '', '') as never)
  jest.spyOn(payOrders, 'settlement_pre_codes').mockResolvedValue(succeeded({ WEIXIN_APP3: 1 }, '', ''))
  let load = (_coupons: GoodsCoupon[]) => {}
  jest.spyOn(productDetailApi, 'couPonListAsync').mockReturnValue(
    new Promise(done => {
      load = coupons => done(succeeded(coupons, '', ''))
    }),
  )
  jest
    .spyOn(productDetailApi, 'productSpecList')
    .mockImplementation(async (_, _dispatch, then) => then?.(specs))
  const event = exampleGoods({ originalEventProducts: [] })
  choose(event, firstSelection(event, specs))
  const orders = () => sent.mock.calls.filter(([url]) => url.endsWith('/newSkuOrder')).length

  render(
    <Provider store={configureStore()}>
      <DepositPurchase event={event} onStale={() => {}}>
        {form => form}
      </DepositPurchase>
    </Provider>,
  )
  await act(async () => fireEvent.press(screen.getByText('立即支付 ¥20.00')))
  await act(async () => load([{ id: 'C1', value: 500, operation: 'add' }]))
  expect(toasts).toEqual(['收货地址或价格已更新，请确认后再提交'])
  expect(orders()).toBe(0)
  // Taps that follow each other at once count as one.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 5000)
  await act(async () => fireEvent.press(screen.getByText('立即支付 ¥15.00')))
  await waitFor(() => expect(orders()).toBe(1))
})

test('the SKU is ordered whose price the page shows as the deposit', () => {
  const event = exampleGoods()
  event.onshelf.onshelfSkus.reverse()
  expect(depositSelection(event).selectPropertiesStr).toBe('color=白&size=M')
})

test('a buyer that a guest has typed stays after the login, which fills in what was left empty', async () => {
  d.user = null
  render(
    <Provider store={configureStore()}>
      <DepositPurchase event={exampleGoods({ originalEventProducts: [] })} onStale={() => {}}>
        {form => form}
      </DepositPurchase>
    </Provider>,
  )
  fireEvent.changeText(screen.getByPlaceholderText('请填写购买人姓名'), '王大伯')
  d.user = { id: '7', code: 'U7', nickname: '林', phone: '13800000000' } as never
  await act(async () => emit('onLoginSuccess'))
  expect(screen.getByDisplayValue('王大伯')).toBeTruthy()
  expect(screen.getByDisplayValue('13800000000')).toBeTruthy()
})
