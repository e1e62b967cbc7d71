import { exampleGoods } from '../../core/examples/exampleGoods'
import { commissionTexts, shareReward } from './commission'

const goods = (...amounts: [bonus: number, managerBonus: number][]) =>
  exampleGoods({
    typeCode: 'inreward',
    inRewardEventProduct: amounts.map(([bonus, managerBonus], i) => ({
      skuProperties: String(i),
      discountPrice: 0,
      bonus,
      managerBonus,
    })),
  })

test('staff see what they and those below them earn', () => {
  const event = goods([1000, 500], [1500, 500])
  expect(commissionTexts(0, event)).toEqual({ bonus: '10.00-15.00' })
  expect(commissionTexts(1, event)).toEqual({
    bonus: '10.00-15.00',
    managerBonus: '5.00',
    own: '10.00-15.00 + ¥ 5.00',
    below: '5.00',
  })
  expect(commissionTexts(2, event)).toEqual({
    bonus: '10.00-15.00',
    managerBonus: '5.00',
    own: '10.00-15.00',
  })
})

test.each([
  ['a shared partner', 0, [500, 300], 500],
  ['a business partner', 1, [500, 300], 800],
  ['a business partner without a share of his own', 1, [500, 0], 0],
  ['the management', 2, [500, 300], 0],
  ['a stranger', -1, [500, 300], 0],
] as const)('sharing earns %s', (_, role, [bonus, managerBonus], reward) => {
  expect(shareReward(goods([100, 0], [bonus, managerBonus]), role)).toBe(reward)
})
