import { failed, succeeded } from '../core/answer'
import { exampleGoods, specs } from '../core/examples/exampleGoods'
import { httpClient } from '../core/httpClient'
import { BY_PIECE, CHARGED, NOT_DELIVERED, type ProductFreight } from '../core/types/freight'
import { buyNowTotal } from './buyNowTotal'
import { freightTo } from './freightTo'
import { freightRefusal, productFreight } from './productFreight'
import { firstSelection } from './skuSelection'

const template: ProductFreight = {
  chargeType: BY_PIECE,
  chargerDetailList: [
    {
      provinceCode: '330000',
      provinceName: '浙江省',
      areaType: CHARGED,
      proBasicNum: 2,
      basicPrice: 1000,
      increaseNum: 1,
      increasePrice: 500,
      freePostageNum: 0,
    },
    { provinceCode: '540000', provinceName: '西藏自治区', areaType: NOT_DELIVERED },
  ],
}

const event = exampleGoods({ product: { logistictempCode: 'T1' } })
const selection = { ...firstSelection(event, specs), buyNum: 3 }

test('three pieces at ¥20 with ¥10 of freight for two and ¥5 for one more cost ¥75', () => {
  const { price } = productFreight(event, selection, '330000', template)
  expect(buyNowTotal({ event, selection, freight: price }).payPrice).toBe(7500)
})

test.each([
  ['an undelivered province', event, '540000', template, '该商品不支持 西藏自治区 地区'],
  ['a province that no rule names', event, '110000', template, '该商品不支持  地区'],
  ['a missing answer', event, '330000', null, '获取不到运费情况，请稍后再试！'],
  ['no template', exampleGoods(), '540000', null, ''],
  ['goods that are collected', exampleGoods({ addressType: 'merchant' }), undefined, null, ''],
])('%s', (_, goods, province, answer, refusal) => {
  expect(freightRefusal(productFreight(goods, selection, province, answer), answer)).toBe(refusal)
})

test.each([
  ['that have lost their template since they were opened ship free', succeeded(null, '', ''), ''],
  ['whose freight did not load wait', failed(500, '', ''), '获取不到运费情况，请稍后再试！'],
])('goods %s', async (_, answer, refusal) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(answer)
  const freight = await freightTo(event, '330000')
  expect(freightRefusal(productFreight(event, selection, '330000', freight), freight)).toBe(refusal)
})
