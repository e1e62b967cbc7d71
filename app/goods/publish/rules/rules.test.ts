import { BY_PIECE, BY_WEIGHT, type FreightTemplate } from '../../../core/types/freight'
import type { PlayType } from '../../../core/types/goods'
import { isBarred, PUBLISHED_PLAYS } from '../play/playTypes'
import { skuChanges } from '../priceChanges/skuChanges'
import { goodsRequest, sentSkus } from './goodsRequest'
import { activeDiscount, emptyValues, type GoodsValues, withTemplate } from './goodsValues'
import { ableFinitshTime, checkDeadline, comVerifyEmpty, verifySku } from './productFormVerify'
import type { TypedSku } from './typedSku'

const byWeight = { code: 'W', chargeType: BY_WEIGHT } as FreightTemplate
const byPiece = { code: 'P', chargeType: BY_PIECE } as FreightTemplate
const weighed = { logisticstempleData: byWeight }
const discount = (discountPrice: string) => ({ switchDiscounts: 1, discountPrice }) as const

const form = (change: Partial<GoodsValues> = {}): GoodsValues => ({
  ...emptyValues('logistics', { tagCode: 'fruit', addr: '文三路' }),
  title: '桃',
  pictureList: ['a.jpg'],
  detailPictureList: ['b.jpg'],
  single: { price: '19.99', stock: '007', weight: '1.5', damagePrice: '2' },
  ...change,
})

test.each<[Partial<TypedSku>, Partial<GoodsValues>, PlayType, string | undefined]>([
  [{ price: '' }, {}, 'original', 'price 请填写零售价'],
  [{ price: '0' }, {}, 'original', 'price 金额不能为0！'],
  [{ price: '990000' }, {}, 'original', undefined],
  [{ price: '990000.01', stock: '' }, {}, 'original', 'price 零售价不能超过990000.00'],
  [{ stock: '1e3' }, {}, 'original', 'stock 请填写正确的库存！'],
  [{ stock: '100000001' }, {}, 'original', 'stock 库存不能大于1亿！'],
  [{ stock: ' 0 ' }, {}, 'original', undefined],
  [{}, discount(''), 'original', 'discountPrice 请填写优惠金额'],
  [{}, discount('0.001'), 'original', 'discountPrice 优惠金额不能小于0.01元'],
  [{}, discount('10'), 'original', 'price 收益必须大于0'],
  [{}, { discountPrice: '10' }, 'original', undefined],
  [{}, {}, 'universalRebate', 'universalRebate_bonus 请填写佣金金额'],
  [{ universalRebate_bonus: '9' }, discount('1'), 'universalRebate', 'price 收益必须大于0'],
  [{ bonus: '1' }, {}, 'inreward', 'managerBonus 请填写事业合伙人佣金'],
  [{ bonus: '1', managerBonus: '-1' }, {}, 'inreward', 'managerBonus 金额不能为负数！'],
  [{ damagePrice: '0' }, { kind: 'deposit' }, 'original', undefined],
  [{ damagePrice: '10.01' }, { kind: 'deposit' }, 'original', 'damagePrice 违约金不能超过零售价10.00'],
  [{}, { kind: 'deposit', switchSalesReturn: 0 }, 'original', undefined],
  [{}, weighed, 'original', 'weight 规格未填写重量，请重新编辑规格'],
  [{}, { ...weighed, kind: 'service' }, 'original', undefined],
  [{ weight: '2,5' }, weighed, 'original', 'weight 请填写正确的重量！'],
  [{ weight: '0.0005' }, weighed, 'original', 'weight 重量单位不能小于1克！'],
  [{ weight: '100000.5' }, weighed, 'original', 'weight 重量不能大于10万'],
])('the SKU %j in the form %j as %s: %s', (sku, values, play, expected) => {
  const found = verifySku({ price: '10', stock: '1', ...sku }, form(values), { play, asksPartners: true })
  expect(found ? `${found.field} ${found.text}` : undefined).toBe(expected)
})

test.each([
  [comVerifyEmpty(form(), null), '未获取到企业信息'],
  [comVerifyEmpty(form({ title: '', pictureList: [] }), {}), '请填写商品标题'],
  [comVerifyEmpty(form({ description: '好😀' }), {}), '内容详情不能包含表情符'],
  [comVerifyEmpty(form({ videoList: ['a.jpg'] }), {}), '商品视频不能为图片'],
  [checkDeadline(new Date(5), 5), '截止时间必须大于当前时间'],
  [ableFinitshTime(''), '核销时间必填且不能为0'],
  [ableFinitshTime('0'), '核销时间必须大于0'],
  [ableFinitshTime('abc'), '核销时间必须为数字'],
  [ableFinitshTime('1.5'), '核销时间必须为整数'],
  [ableFinitshTime('１５'), undefined],
])('%j says %s', (found, text) => expect(found?.text).toBe(text))

test('what people type in other signs is sent as what it means', () => {
  const typed = { price: '１，２００', stock: '1,000', bonus: '８８。５', managerBonus: '1,100.00' }
  const [sku] = sentSkus(form({ single: typed }), 'inreward')
  expect(sku).toMatchObject({ price: 120_000, stock: 1000, bonus: 8850, managerBonus: 110_000 })
  expect(sentSkus(form({ skuArr: [typed] }), 'original')[0].stock).toBe('1000')
  expect(activeDiscount(form({ switchDiscounts: 1, discountPrice: '１，２００。５' }))).toBe('1200.5')
})

test.each<[string, Partial<GoodsValues>, object]>([
  ['kilograms become grams', weighed, { weight: 1500 }],
  ['a piece stays a count', { logisticstempleData: byPiece }, { weight: '1' }],
  ['the store needs no weight', { ...weighed, kind: 'service' }, {}],
  ['a deposit has a penalty', { kind: 'deposit' }, { damagePrice: 200 }],
  ['but none without refunds', { kind: 'deposit', switchSalesReturn: 0 }, { damagePrice: 0 }],
  ['the discount goes out', discount('0.29'), { discountPrice: 29 }],
])('the default SKU: %s', (_, values, fields) => {
  const productSpecs = [{ specCode: 'default', value: '默认' }]
  expect(sentSkus(form(values), 'original')).toEqual([
    { price: 1999, stock: 7, url: '', productSpecs, ...fields },
  ])
})

test('a request names what its kind needs, and categories only when real ones are chosen', () => {
  const request = (values: Partial<GoodsValues>) =>
    goodsRequest(form(values), { play: 'original', storeCode: 'M', draft: 0 })
  const categoryList = [{ code: '5', name: 'A' }]
  const delivered = request({
    ...weighed,
    categoryList,
    videoList: ['v.mp4'],
    endTime: new Date(2030, 0, 2, 8, 5, 9),
  })
  expect(delivered).toMatchObject({
    addressType: 'user',
    logistictempCode: 'W',
    categoryCodes: '["5"]',
    endTime: '2030-01-02 08:05:00',
    eventFileJson: '{"illustration":["a.jpg","v.mp4"],"longPicture":["b.jpg"]}',
  })
  const fetched = request({ ...weighed, kind: 'service', autoFinishTime: '7' })
  expect(fetched).toMatchObject({ addressType: 'merchant', address: '文三路', autoFinishTime: 7 })
  expect([fetched.logistictempCode, fetched.categoryCodes]).toEqual([undefined, undefined])
  const typed = { street: '体育西路88号', lng: 0, lat: 0 } as GoodsValues['addressData']
  const location = { addr: '文三路', lng: 120, lat: 30 }
  const elsewhere = request({ kind: 'service', location, addressData: typed })
  expect(elsewhere).toMatchObject({ address: '体育西路88号', lng: 120, lat: 30 })
})

test.each<[FreightTemplate | null, string]>([
  [byWeight, '1.5'],
  [byPiece, '1'],
  [{ ...byWeight, code: 'other' }, ''],
  [{ ...byWeight, chargeType: BY_PIECE }, '1'],
  [null, ''],
])('choosing %j leaves the weight %j', (template, weight) => {
  const before = form({ ...weighed, skuArr: [form().single] })
  const { single, skuArr } = withTemplate(before, template)
  expect([single.weight, skuArr[0].weight]).toEqual([weight, weight])
})

test.each([
  ['365', undefined, ['inreward']],
  ['365store', undefined, ['original']],
  ['365store', 'data_analysis', ['original', 'inreward']],
  ['merchant', undefined, PUBLISHED_PLAYS],
] as const)('a %s with the mark %s may publish %j', (merchantType, assetMark, allowed) => {
  expect(PUBLISHED_PLAYS.filter(play => !isBarred(play, { merchantType, assetMark }))).toEqual(allowed)
})

test('changes run from the first entry of a figure to its latest', () => {
  const entry = (
    properties: string,
    fieldName: string,
    valueFrom: string,
    valueTo: string,
    createdTime: number,
  ) => ({
    productCode: 'P',
    productSku: { name: properties },
    properties,
    fieldName,
    valueFrom,
    valueTo,
    createdTime,
  })
  const changes = skuChanges([
    entry('红', 'price', '1000', '900', 10),
    entry('蓝', 'weight', '1', '2', 10),
    entry('红', 'stock', '50', '30', 20),
    entry('红', 'stock', '60', '50', 10),
    entry('红', 'price', '900', '1200', 20),
  ])
  expect(
    changes.map(({ name, lines }) => [name, ...lines.map(line => `${line.isRise} ${line.text}`)]),
  ).toEqual([
    ['红', 'true 出厂价：由¥10.00提升->¥12.00（加价¥2.00）', 'false 库存：由50减少->30（减少20）'],
    ['蓝'],
  ])
})
