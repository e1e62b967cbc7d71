import {
  BY_PIECE,
  BY_WEIGHT,
  CHARGED,
  FREE,
  type FreightRule,
  NOT_DELIVERED,
  type ProductFreight,
} from '../types/freight'
import { logisticsCartCharging, logisticsCharging } from './freight'

const area = { provinceCode: '440000', provinceName: '广东省' }
const pieces = { proBasicNum: 2, basicPrice: 1000, increaseNum: 3, increasePrice: 500, freePostageNum: 0 }
const grams = { proBasicNum: 1000, basicPrice: 800, increaseNum: 500, increasePrice: 200, freePostageNum: 0 }
const charged = (prices: Partial<typeof pieces>): FreightRule => ({ ...area, areaType: CHARGED, ...prices })

test.each([
  ['pieces within the first price', BY_PIECE, pieces, 2, 0, 1000],
  ['a started step', BY_PIECE, pieces, 3, 0, 1500],
  ['a full step', BY_PIECE, pieces, 5, 0, 1500],
  ['two started steps', BY_PIECE, pieces, 6, 0, 2000],
  ['the free quantity', BY_PIECE, { ...pieces, freePostageNum: 10 }, 10, 0, 0],
  ['less than the free quantity', BY_PIECE, { ...pieces, freePostageNum: 10 }, 4, 0, 1500],
  ['no first quantity: never a step', BY_PIECE, { ...pieces, proBasicNum: 0 }, 900, 0, 1000],
  ['grams', BY_WEIGHT, grams, 3, 400, 1000],
  ['the free weight', BY_WEIGHT, { ...grams, freePostageNum: 5000 }, 2, 2500, 0],
] as const)('%s', (_, chargeType, prices, num, weight, price) => {
  const rule = charged(prices)
  const answer = { price, logistic: true, provinceName: '广东省' }
  const elsewhere: FreightRule = { ...area, provinceCode: '110000', areaType: FREE }
  const template = { chargeType, chargerDetailList: [elsewhere, rule] }
  expect(logisticsCharging(template, '440000', num, { weight })).toEqual(answer)
  expect(logisticsCartCharging({ ...rule, logisticsTemple: { chargeType } }, num, { weight })).toEqual(answer)
})

test('goods without a weight cannot be sent by weight', () => {
  const template: ProductFreight = { chargeType: BY_WEIGHT, chargerDetailList: [charged(grams)] }
  const answer = { price: 800, logistic: false, provinceName: '广东省' }
  expect(logisticsCharging(template, '440000', 1)).toEqual(answer)
})

test('free, undelivered and unknown provinces', () => {
  const to = (areaType: FreightRule['areaType'], province = '440000') =>
    logisticsCharging({ chargeType: BY_PIECE, chargerDetailList: [{ ...area, areaType }] }, province, 99)
  expect(to(FREE)).toEqual({ price: 0, logistic: true, provinceName: '广东省' })
  expect(to(NOT_DELIVERED)).toEqual({ price: 0, logistic: false, provinceName: '广东省' })
  const nowhere = { price: 0, logistic: false, provinceName: null }
  expect(to(FREE, '110000')).toEqual(nowhere)
  expect(logisticsCharging(null, '440000', 1)).toEqual(nowhere)
  expect(logisticsCartCharging({ ...area, areaType: FREE }, 0)).toEqual(nowhere)
})
