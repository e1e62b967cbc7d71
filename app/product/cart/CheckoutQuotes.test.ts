import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import type { ShippingAddressRecord } from '../../core/types/address'
import { vipApi } from '../../member/vipApi'
import { CheckoutQuotes } from './CheckoutQuotes'
import { cartGroups, tick } from './cartGroups'
import { checkoutOf } from './checkout'
import { exampleLine } from './exampleCart'

test('a store of which too many lines are ticked to ask for their coupons is named as the reason', async () => {
  const lines = Array.from({ length: 300 }, (_, i) => exampleLine(`${100_000 + i}`))
  const groups = cartGroups(lines)
  const { merchantData } = checkoutOf(groups, tick(new Set(), groups[0].lines, true))!
  global.fetch = (async (url: string) =>
    new Response('', { status: url.length > 16_000 ? 431 : 500 })) as typeof fetch
  const texts: string[] = []
  const stopListening = listen('toast', ({ message }) => texts.push(message))
  await new CheckoutQuotes(merchantData).load()
  stopListening()
  expect(texts).toEqual(['同一商家勾选的商品过多，请减少后分次结算'])
})

test('whoever has chosen no coupon pays without one, also after a failed sum, until the address changes', async () => {
  const groups = cartGroups([exampleLine('1')])
  const { merchantData } = checkoutOf(groups, tick(new Set(), groups[0].lines, true))!
  const { storeCode } = merchantData[0]
  const best = [{ storeCode, currentUseVipCouponCodes: ['V1'] }]
  const asked = jest
    .spyOn(vipApi, 'shoppingCartCouponCalculation')
    .mockResolvedValue(succeeded(best as any, '', ''))
  const codesAsked = () => {
    const { operate, param } = asked.mock.lastCall![0]
    return operate ? JSON.parse(param)[0].couponCodes : 'of the platform'
  }
  const quotes = new CheckoutQuotes(merchantData)
  await quotes.load()
  expect(codesAsked()).toBe('of the platform')

  asked.mockResolvedValueOnce(failed(500, 'http.error', ''))
  quotes.chooseCoupons([], storeCode)
  await quotes.load()
  expect(codesAsked()).toEqual([])

  quotes.moveTo({} as ShippingAddressRecord)
  await new Promise(setImmediate)
  expect(codesAsked()).toBe('of the platform')
})

test.each([
  ['has expired since is left', 'coupon.invalid', []],
  ['could not be asked about stays chosen', 'http.error', ['V1']],
])('a coupon that %s', async (_, resultCode, used) => {
  const groups = cartGroups([exampleLine('1')])
  const { merchantData } = checkoutOf(groups, tick(new Set(), groups[0].lines, true))!
  const { storeCode } = merchantData[0]
  const answer = (codes: string[]) =>
    succeeded([{ storeCode, currentUseVipCouponCodes: codes }] as any, '', '')
  const asked = jest.spyOn(vipApi, 'shoppingCartCouponCalculation').mockResolvedValue(answer(['V1']))
  const quotes = new CheckoutQuotes(merchantData)
  quotes.chooseCoupons(['V1'], storeCode)
  await new Promise(setImmediate)
  asked.mockImplementation(async ({ operate }) => (operate ? answer(['V1']) : answer([])))
  asked.mockResolvedValueOnce(failed(500, resultCode, ''))
  await quotes.load()
  await quotes.load()
  expect(quotes.state.status).toBe('ready')
  expect(quotes.state.calculations[storeCode]?.currentUseVipCouponCodes).toEqual(used)
})
