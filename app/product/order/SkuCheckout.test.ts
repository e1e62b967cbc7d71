import { succeeded } from '../../core/answer'
import { exampleGoods, specs } from '../../core/examples/exampleGoods'
import { payOrders } from '../../core/payOrders'
import { configureStore } from '../../core/store'
import type { PayChannels } from '../../core/types/payment'
import { productDetailActions } from '../productDetailActions'
import { choose, present, selectionIn } from '../productState'
import { firstSelection } from '../skuSelection'
import { memberKey } from './figures'
import { SkuCheckout } from './SkuCheckout'

jest.mock('../../core/account/serverKey', () => ({
  loadServerKey: async () => {},
  encryPt: (pin: string) => `sealed ${pin}`,
}))

/** The checkout of shoes for 20 yuan, of whose price the member's balance may pay 5. */
const start = (channels: PayChannels = { WEIXIN_APP3: 1 }) => {
  jest.spyOn(payOrders, 'settlement_pre_codes').mockResolvedValue(succeeded(channels, '', ''))
  const event = exampleGoods({ isVipStore: 1, currentUserIsEventStoreVip: '1' })
  const selection = firstSelection(event, specs)
  choose(event, selection)
  const saving = { codes: [], couponPriceYuan: '0', allowDeductionBalance: 500 }
  const code = memberKey(event, selection)
  configureStore().dispatch(productDetailActions.couponCount({ data: saving, code }))
  const screen = { isGone: false }
  const page = { routeName: '', screen, event: () => event, showOrder: jest.fn(), onPaid: jest.fn() }
  const checkout = new SkuCheckout(page)
  const paid = jest.spyOn(checkout.cashier, 'paySubmit').mockResolvedValue()
  const place = jest.fn(async () => {
    checkout.placed.keep('A1', '')
    return true
  })
  return { checkout, page, paid, place }
}

afterEach(() => jest.restoreAllMocks())

test('a double tap places one order, which is paid at once', async () => {
  const { checkout, paid, place } = start()
  const taps = [checkout.order(place), checkout.order(place)]
  expect(checkout.state.status).toBe('loading')
  await Promise.all(taps)
  expect(place).toHaveBeenCalledTimes(1)
  expect(checkout.state.status).toBe('content')
  expect(checkout.cashier.state.totalPrice).toBe(2000)
  expect(paid.mock.calls).toEqual([['product', { orderCode: 'A1', deductBalance: 0 }]])
})

test('whoever leaves while the order is placed pays nothing', async () => {
  const { checkout, page, paid, place } = start()
  const order = checkout.order(place)
  page.screen.isGone = true
  await order
  expect([checkout.placed.code, paid.mock.calls]).toEqual(['A1', []])
})

test('after a paid order the next one begins with one piece again', async () => {
  const { checkout, page, place } = start()
  const event = page.event()
  choose(event, { ...selectionIn(present(), event)!, buyNum: 2 })
  await checkout.order(place)
  checkout.cashier.options.successCallback?.(200, '', '', null, { orderCode: 'A1' })
  checkout.leave()
  expect(selectionIn(present(), event)?.buyNum).toBe(1)
})

test('nothing is ordered that no channel can pay', async () => {
  const { checkout, place } = start({})
  await checkout.order(place)
  expect(place).not.toHaveBeenCalled()
  expect(checkout.state.status).toBe('content')
})

test('what the balance pays is taken with the pay password only, which is asked for at each try', async () => {
  const { checkout, paid, place } = start()
  checkout.deduct(true)
  await checkout.order(place)
  const { deduction } = checkout.state
  await checkout.order(place)
  expect(deduction).toEqual({ amount: 500 })
  expect(checkout.state.deduction).not.toBe(deduction)
  expect(paid).not.toHaveBeenCalled()
  await checkout.submitPay('123456')
  expect(checkout.cashier.state.totalPrice).toBe(1500)
  expect(paid.mock.calls).toEqual([
    ['product', { orderCode: 'A1', deductBalance: 1, password: 'sealed 123456' }],
  ])
})

test.each([
  ['amount.changed', null, [['A1']]],
  ['status_error', null, [['A1']]],
  ['balance.short', 'A1', []],
])('after the refusal %s the order that stands is %s', async (resultCode, code, shown) => {
  const { checkout, page, place } = start()
  await checkout.order(place)
  checkout.cashier.options.errorCallback?.(400, resultCode, '', null)
  expect(checkout.placed.code).toBe(code)
  expect(page.showOrder.mock.calls).toEqual(shown)
})
