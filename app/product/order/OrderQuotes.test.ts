import { failed, succeeded } from '../../core/answer'
import { exampleGoods, specs } from '../../core/examples/exampleGoods'
import { d } from '../../core/state'
import { BY_PIECE, CHARGED } from '../../core/types/freight'
import { vipApi } from '../../member/vipApi'
import * as freight from '../freightTo'
import { productDetailApi } from '../productDetailApi'
import { choose, present } from '../productState'
import { firstSelection } from '../skuSelection'
import { orderFigures } from './figures'
import { OrderQuotes } from './OrderQuotes'

test.each([
  ['no coupon', [], 'http.error', []],
  ['a coupon', ['V1'], 'http.error', ['V1']],
  ['a coupon that has expired since', ['V1'], 'coupon.invalid', null],
])('whoever has chosen %s %j has after a failure with %s: %j', async (_, codes, resultCode, kept) => {
  d.user = { id: 'U1' } as typeof d.user
  const event = exampleGoods({ isVipStore: 1, currentUserIsEventStoreVip: 1 })
  choose(event, firstSelection(event, specs))
  jest.spyOn(productDetailApi, 'couPonListAsync').mockResolvedValue(succeeded([], '', ''))
  jest.spyOn(vipApi, 'checkSkuReturnCouponPrice').mockResolvedValue(failed(500, resultCode, ''))
  jest.spyOn(vipApi, 'checkSkuReturnCouponList').mockResolvedValue(succeeded([], '', ''))
  const quotes = new OrderQuotes(() => event)
  quotes.codes = codes
  await quotes.loadCoupons()
  expect(quotes.codes).toEqual(kept)
})

test('a coupon stays with the price when one answer about it is lost, and the price waits when more are', async () => {
  d.user = { id: 'U1', code: 'C1' } as typeof d.user
  const event = exampleGoods({ isVipStore: 1, currentUserIsEventStoreVip: 1 })
  choose(event, firstSelection(event, specs))
  const share = { id: 'S1', value: 0, operation: 'add' } as const
  jest.spyOn(productDetailApi, 'couPonListAsync').mockResolvedValue(succeeded([share], '', ''))
  const price = jest.spyOn(vipApi, 'checkSkuReturnCouponPrice')
  price.mockResolvedValue(succeeded({ couponPriceYuan: '5', allowDeductionBalance: 300 } as any, '', ''))
  const quotes = new OrderQuotes(() => event)
  quotes.codes = ['V1']
  const saved = async () => {
    await quotes.settled()
    return [orderFigures(present(), event, quotes.key)?.couponDiscount, quotes.state.refusal]
  }
  const lost = failed(500, 'http.error', '')
  price.mockResolvedValueOnce(lost)
  quotes.loadCoupons()
  expect(await saved()).toEqual([500, ''])
  price.mockResolvedValueOnce(lost).mockResolvedValueOnce(lost)
  quotes.loadCoupons()
  expect(await saved()).toEqual([0, '价格计算失败，正在重新计算'])
  quotes.retry()
  expect(await saved()).toEqual([500, ''])
  expect(price).toHaveBeenLastCalledWith(
    expect.objectContaining({ userCode: 'C1', couponIds: '["S1"]', couponCodes: '["V1"]' }),
  )
})

test('each of two open checkouts keeps its own province and freight', async () => {
  const event = exampleGoods({ product: { logistictempCode: 'F1' } })
  choose(event, firstSelection(event, specs))
  jest.spyOn(freight, 'freightTo').mockImplementation(async (_, provinceCode) => ({
    chargeType: BY_PIECE,
    chargerDetailList: [
      { provinceCode, provinceName: '', areaType: CHARGED, basicPrice: Number(provinceCode) },
    ],
  }))
  const checkouts = [new OrderQuotes(() => event), new OrderQuotes(() => event)]
  await Promise.all([checkouts[0].loadFreight('110000'), checkouts[1].loadFreight('330000')])
  const figures = checkouts.map(({ key }) => orderFigures(present(), event, key))
  expect(figures.map(one => one?.freight.price)).toEqual([110000, 330000])
})
