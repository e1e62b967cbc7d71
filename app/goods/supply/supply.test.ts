import type { FreightTemplate } from '../../core/types/freight'
import type { SourceRecord } from '../../core/types/source'
import { sourceFault, sourceSkuFault } from './form/sourceChecks'
import { editRequests, newSourceRequest } from './form/sourceRequests'
import { newSourceValues, type SourceValues, sourceValues } from './form/sourceValues'
import { discountFault, skusOfOffer, verifyEmpty, verifySku } from './offer/offerRules'
import { type OfferParams, offerValues, withEditedSkus, withFreshFigures } from './offer/offerValues'

const byWeight = { code: 'F1', chargeType: 1 } as FreightTemplate
const byPiece = { code: 'F2', chargeType: 2 } as FreightTemplate
const SKU = { properties: 'a', name: '红', price: 3000, suggestedPrice: 5000, stock: 8, weight: 1500 }
const LOCKED = { sharePartnerBonus: 400, causePartnerBonus: 600 }

const source = (change: Partial<SourceRecord> = {}) =>
  ({
    code: 'P1',
    name: '桃',
    tagCode: 'fruit',
    sourceType: 'agent',
    typeCode: 'logistics',
    fileJson: '{"illustration":["a.png","v.mp4"],"longPicture":["b.png"]}',
    skus: [SKU],
    orderLogisticsTemple: byWeight,
    endTime: Date.now() + 86_400_000,
    returnAble: 1,
    ...change,
  }) as SourceRecord

test('a record survives the edit form', () => {
  const loaded = source({ categoryCodes: [{ typeCode: 'S1', name: '' }] })
  const { info, stock, price } = editRequests(sourceValues(loaded), loaded)
  expect(info).toMatchObject({ fileJson: loaded.fileJson, logistictempCode: 'F1' })
  expect(info.categoryCodes).toBeUndefined()
  // What the record leaves out, the request leaves out too.
  expect([info.unit, info.delayHours]).toEqual([undefined, undefined])
  expect([info, stock, price].map(one => JSON.parse(one.skus)[0])).toEqual([
    { name: '红', properties: 'a', weight: 1500 },
    { properties: 'a', stock: '8' },
    { properties: 'a', price: 3000, suggestedPrice: 5000 },
  ])
})

test.each<[string, Partial<SourceRecord>, object]>([
  ['locked commissions', { isLockInrewardBonus: 1, skus: [{ ...SKU, ...LOCKED }] }, LOCKED],
  ['a penalty', { typeCode: 'deposit', skus: [{ ...SKU, damagePrice: 300 }] }, { damagePrice: 300 }],
  [
    'no penalty without returns',
    { typeCode: 'deposit', returnAble: 0, skus: [{ ...SKU, damagePrice: 300 }] },
    { damagePrice: 0 },
  ],
])('the price request carries %s', (_, change, entry) => {
  const record = source(change)
  expect(JSON.parse(editRequests(sourceValues(record), record).price.skus)[0]).toMatchObject(entry)
})

const typed = (single: object = {}): SourceValues => ({
  ...newSourceValues('logistics', 'agent'),
  logisticstempleData: byWeight,
  single: { price: '30', suggestedPrice: '50', stock: '10', weight: '1.5', ...single },
})

test('a new source goes out in fen and grams, with its commissions under their stored names', () => {
  const values = { ...typed({ bonus: '4', managerBonus: '6' }), isLockInrewardBonus: 1 as const }
  expect(JSON.parse(newSourceRequest(values, 'M1', 0).skus)).toMatchObject([
    { price: 3000, suggestedPrice: 5000, weight: 1500, ...LOCKED },
  ])
})

test.each([
  [{ stock: '0' }, undefined],
  [{ stock: '12.5' }, '请填写正确的库存！'],
  [{ stock: '100000001' }, '库存不能大于1亿！'],
  [{ weight: '1.0005' }, '重量单位不能小于1克！'],
  [{ weight: '100000.5' }, '重量不能大于10万kg'],
  [{ suggestedPrice: '30' }, '建议零售价必须大于出厂价'],
])('a typed SKU %j: %s', (change, text) => {
  const values = typed(change)
  expect(sourceSkuFault(values.single, values)?.text).toBe(text)
})

test.each([
  ['9.99', undefined],
  ['10', '收益必须大于0'],
])('locked commissions of 10 and %s yuan on a margin of 20: %s', (causePartnerBonus, text) => {
  const values = typed({ sharePartnerBonus: '10', causePartnerBonus })
  expect(sourceSkuFault(values.single, { ...values, isLockInrewardBonus: 1 })?.text).toBe(text)
})

test.each<[Partial<SourceRecord>, string]>([
  [{ name: '' }, '请填写仓储标题'],
  [{ fileJson: '{' }, '请上传仓储轮播图'],
  [{ typeCode: 'service' }, '核销时间必填且不能为0'],
  [{ typeCode: 'deposit', endTime: 1 }, '截止时间必须大于当前时间'],
])('a stored source %j: %s', (change, text) => {
  expect(sourceFault(sourceValues(source(change)), '仓储')?.text).toBe(text)
})

const copy = {
  onshelf: { onshelfSkus: [{ price: 4200 }] },
  rebateEventProduct: [{ referencePrice: 6000 }],
} as OfferParams
const agency = { productData: source(), sendSourGoodType: '代理' }

test.each<[string, OfferParams, FreightTemplate, object]>([
  ['an agency by weight', agency, byWeight, { price: 5000, weight: 1500 }],
  ['an agency by piece', agency, byPiece, { price: 5000, weight: '1' }],
  [
    'a copy of an offered source, collected',
    { ...copy, productData: source(), addressType: 'merchant' },
    byWeight,
    { price: 5000 },
  ],
  [
    'a copy of own goods',
    { ...copy, productData: source({ sourceType: 'self_sell' }), addressType: 'user' },
    byWeight,
    { price: 4200, referencePrice: 6000, weight: 1500 },
  ],
])('the request item of %s', (_, params, logisticstempleData, item) => {
  const values = { ...offerValues(params), logisticstempleData }
  expect(skusOfOffer(values, { play: 'original', isLockInrewardBonus: false })).toEqual([
    { properties: 'a', stock: 8, ...item },
  ])
})

test.each<[SourceRecord['addressType'], OfferParams['addressType'], string]>([
  ['user', undefined, 'logistics'],
  ['merchant', undefined, 'service'],
  ['user', 'merchant', 'service'],
  ['merchant', 'user', 'logistics'],
])(
  'goods of a source handed over by %s, copied from goods by %s, begin as %s',
  (addressType, copied, kind) => {
    expect(offerValues({ productData: source({ addressType }), addressType: copied }).kind).toBe(kind)
  },
)

test('stock and weight of an own source are sent as they are now, unless they were typed', () => {
  const { skus } = offerValues({ productData: source() })
  const fresh = source({ skus: [{ ...SKU, stock: 7, weight: 2000 }] })
  expect(withFreshFigures(skus, source(), fresh)).toMatchObject([{ price: 5000, stock: 7, weight: '2' }])
  const typed = [{ ...skus[0], stock: '20' }]
  expect(withFreshFigures(typed, source(), fresh)).toMatchObject([{ stock: 20, weight: '2' }])
})

test('the answer of the SKU editor leaves weight and penalty, and takes an emptied reference price away', () => {
  const held = { ...SKU, weight: '1.5', damagePrice: 300, referencePrice: 900 }
  expect(withEditedSkus([held], [{ properties: 'a', price: 5500, stock: 8 }])).toEqual([
    { ...held, price: 5500, referencePrice: undefined },
  ])
})

test('a weight that nobody has entered is never sent, and asked of the owner alone', () => {
  const values = { ...offerValues({ productData: source() }), logisticstempleData: byWeight }
  const [sku] = values.skus.map(one => ({ ...one, weight: '' }))
  const [sent] = skusOfOffer({ ...values, skus: [sku] }, { play: 'original', isLockInrewardBonus: false })
  expect(sent).not.toHaveProperty('weight')
  expect([true, false].map(isOwn => verifySku(sku, values, 'original', isOwn)?.text)).toEqual([
    '请填写重量',
    undefined,
  ])
})

test('the checks before a source is published', () => {
  const values = offerValues(agency)
  const earning = (bonus: number) =>
    verifySku({ price: 1000, stock: 1, managerBonus: 400, bonus }, values, 'inreward', false)
  const late = { ...values, endTime: new Date(agency.productData.endTime! + 60_000) }
  expect(earning(600)?.text).toBe('收益必须大于0')
  expect(earning(599)).toBeNull()
  expect(discountFault({ ...values, switchDiscounts: 1, discountPrice: '0' })?.text).toBe(
    '优惠金额不能小于0.01元',
  )
  expect(verifyEmpty(late, agency.productData, {})?.text).toBe('截止时间必须小于货源时间')
  expect(verifyEmpty(late, source({ typeCode: 'deposit' }), {})).toBeNull()
  const endless = source({ endTime: undefined })
  expect(verifyEmpty(offerValues({ productData: endless }), endless, {})).toBeNull()
})
