import { exampleGoods, specs } from '../core/examples/exampleGoods'
import { filterMero } from '../core/utils/memo'
import { type OrderChoice, submitOrderParams } from './orderParams'
import { firstSelection } from './skuSelection'

const address = {
  linkman: '林晓岚',
  phone: '13800000001',
  provinceCode: '440000',
  provinceName: '广东省',
  cityName: '广州市',
  areaName: '天河区',
  address: '体育西路1号',
}

const paramsOf = (goods: Parameters<typeof exampleGoods>[0], more: Partial<OrderChoice> = {}) => {
  const event = exampleGoods(goods)
  return submitOrderParams({ event, selection: firstSelection(event, specs), address, ...more })
}

test('a delivered SKU is ordered at its price, to the whole address', () => {
  expect(paramsOf({}, { inviteCode: 'U9', vipCouponCodes: ['C1'] })).toMatchObject({
    skuProperties: 'color=深空 灰&size=L',
    price: 2000,
    num: 1,
    address: '广东省广州市天河区体育西路1号',
    provinceCode: '440000',
    vipCouponCodes: '["C1"]',
    inviteCode: undefined,
    couponIds: undefined,
  })
})

test("goods collected in the store name its place, their own before the enterprise's", () => {
  const collected = { addressType: 'merchant', merchant: { addr: '机场路1188号' } } as const
  expect(paramsOf(collected)).toMatchObject({ address: '机场路1188号', lng: 113, phone: '13800000001' })
  expect(paramsOf({ ...collected, address: '北京路9号', lng: 1, lat: 2 })).toMatchObject({
    address: '北京路9号',
    lat: 2,
  })
  expect(paramsOf({ product: { typeCode: 'virtual' } }).address).toBeUndefined()
})

test('the seller reads the words of a buyer beside the choices, also when they hold a colon', () => {
  const attachSpecList = [{ text: '口味', values: ['辣'] }]
  const { customerOrderMemo } = paramsOf({ product: { attachSpecList } }, { remark: '请10:30后送' })
  expect(filterMero(customerOrderMemo)).toEqual({
    Memos: '请10：30后送',
    customerSkus: [{ text: '口味', value: '辣' }],
  })
})

test('goods of a card credit whoever led here', () => {
  expect(paramsOf({ typeCode: 'inreward' }, { inviteCode: 'U9' }).inviteCode).toBe('U9')
})
