import type { GoodsEvent, PlaySku } from '../types/goods'
import { shareEarnings } from './shareEarnings'

const lines = (event: Partial<GoodsEvent>, ...viewer: [isPartner?: boolean, role?: number]) =>
  shareEarnings(event as GoodsEvent, ...viewer).map(({ label, amount }) => `${label}${amount}元`)

const sku = (values: Partial<PlaySku>) => [{ skuProperties: '', discountPrice: 0, ...values }]

test('goods with a commission for everybody say what they bring to both sides', () => {
  const rebate = sku({ bonus: 800, discountPrice: 1250 })
  expect(lines({ typeCode: 'universalRebate', rebateEventProducts: rebate })).toEqual([
    '分享成交赚佣8.00元',
    '分享优惠12元',
  ])
})

test('a discount below one yuan is not worth a line', () => {
  expect(lines({ typeCode: 'original', originalEventProducts: sku({ discountPrice: 80 }) })).toEqual([])
  expect(lines({ typeCode: 'original' })).toEqual([])
})

test.each([
  [true, undefined, ['分享成交提成5.00元']],
  [true, 1, ['分享成交提成5.00 + 3.00元']],
  [true, 2, []],
  [false, 1, []],
])('internal commissions, partner %p in the role %p: %p', (isPartner, role, expected) => {
  const reward = sku({ bonus: 500, managerBonus: 300 })
  expect(lines({ typeCode: 'inreward', inRewardEventProduct: reward }, isPartner, role)).toEqual(expected)
})
