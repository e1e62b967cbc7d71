import { d } from '../core/state'
import type { GoodsEvent } from '../core/types/goods'
import { HOUR } from '../core/utils/dates'
import { actingCode } from './acting'
import { type SortChoice, selectSort, sortQuery, UNSORTED_GOODS } from './browse/browseQuery'
import { endedStateText, endedTimeText } from './ended/endedFacts'
import {
  canCopy,
  deadlineText,
  factoryPrice,
  goodsNotes,
  kindTag,
  nextShelfStatus,
  sourceRefusal,
} from './row/rowFacts'
import { type Applicant, shopRefusal, singleRefusal } from './source/applyChecks'
import { skuFigures, sourceFigures } from './source/sourceFigures'

const NOW = new Date(2025, 4, 20).getTime()
const goods = (fields: object, product: object = {}) =>
  ({ status: 1, ...fields, product: { status: 1, typeCode: 'logistics', ...product } }) as GoodsEvent
const sku = (price: number, suggestedPrice?: number) => ({ price, suggestedPrice, stock: 5 })

test('a delegated enterprise comes before the own', () => {
  expect(actingCode({})).toBe('')
  d.user = { merchantCode: 'own' } as any
  expect([actingCode({ permissionCode: null }), actingCode({ permissionCode: 'other' })]).toEqual([
    'own',
    'other',
  ])
})

test.each([
  [undefined, '未设定截止时间', ''],
  [NOW - HOUR, '活动已结束', '2025.05.19结束'],
  [NOW + 59_600, '00 : 00 : 59', '00 : 00 : 59后结束'],
  [NOW + 400 * 24 * HOUR, '长期有效', '400天 00 : 00 : 00后结束'],
])('the end %s reads %s', (endTime, onRow, onEndedRow) => {
  expect([deadlineText(endTime, NOW), endedTimeText(endTime, NOW)]).toEqual([onRow, onEndedRow])
})

test.each([
  [1, 2, '', []],
  [2, 1, '该商品的货源已下架', ['备注']],
  [3, 2, '该商品的货源已过期', []],
  [4, 1, '该商品的货源已下架', ['下架原因：违规']],
  [5, 2, '', ['待客服审核']],
])('what the status %s allows and says', (status, next, refusal, notes) => {
  const record = goods({ status, memo: '备注', currentAuditEventSub: { reasonName: '违规' } })
  expect([nextShelfStatus(status), sourceRefusal(status), goodsNotes(record, true)]).toEqual([
    next,
    refusal,
    notes,
  ])
})

test('delivered goods that are collected in the shop count as such, and are not copied', () => {
  expect([kindTag('logistics', 'merchant'), kindTag('logistics', 'user'), kindTag('fresh')]).toEqual([
    '到店商品',
    '物流商品',
    '',
  ])
  expect([
    canCopy(goods({ addressType: 'merchant' })),
    canCopy(goods({}), '365'),
    canCopy(goods({})),
  ]).toEqual([false, false, true])
})

test.each([
  [{ status: 1 }, ''],
  [{ status: 2, sourceType: 'self_sell' }, '仓储已下架'],
  [{ status: 3, sourceType: 'agent' }, '货源已过期'],
  [{ status: 4 }, '已过期'],
])('ended goods of the source %j', (source, text) =>
  expect(endedStateText(goods({ status: 3 }, source))).toBe(text),
)

test.each([
  ['whole numbers', [sku(1000, 1290)], 29, '29'],
  ['no suggested price', [sku(1000)], 0, ''],
  ['0 after 10', [sku(100, 110), sku(100, 100)], 0, '0 - 10'],
  ['10 after 0', [sku(100, 100), sku(100, 110)], 10, '10'],
  ['a range', [sku(100, 150), sku(200, 240)], 20, '20 - 50'],
  ['a free SKU', [sku(0, 100)], 0, ''],
])('earnings: %s', (_, skus, lowest, range) => {
  expect([sourceFigures({ skus, price: 0, stock: 0 }).earnings, skuFigures(skus).earnings]).toEqual([
    lowest,
    range,
  ])
})

test('a price of 0 gives way in the range of factory prices', () => {
  expect(factoryPrice({ skus: [sku(0), sku(500), sku(900)] })).toBe('5.00 - 9.00')
})

test.each<[Partial<Applicant>, object, string, string]>([
  [{}, {}, '', ''],
  [{ enterprise: null }, {}, '企业数据获取中', '企业数据获取中'],
  [{ enterprise: null, hasEnterprise: false }, {}, '您还未入驻企业或品牌厂家', '您还未入驻企业或品牌厂家'],
  [{ isOfficial: true }, { status: 4 }, '当前角色不适用', '货源已下架'],
  [{ enterprise: { status: 3 } }, {}, '您的企业或品牌厂家已过期', '您的企业已过期'],
  [{}, { status: 3 }, '货源已过期', '货源已失效'],
  [{}, { typeCode: 'estate' }, '', '房产项目不支持整店代理'],
])('applying as %j for %j', (change, fields, single, shop) => {
  const applicant: Applicant = {
    hasEnterprise: true,
    enterprise: { status: 1 },
    isOfficial: false,
    ...change,
  }
  const { product } = goods({}, fields)
  expect([singleRefusal(applicant, product), shopRefusal(applicant, product)]).toEqual([single, shop])
})

test('the sort bar turns the price round, and loads only what has changed', () => {
  let sorting = UNSORTED_GOODS
  const taps: SortChoice[] = ['default', 'price', 'price', 'price', 'typeCode', 'typeCode', 'hot', 'hot']
  const outcomes = taps.map(choice => {
    const next = selectSort(sorting, choice)
    sorting = next.sorting
    return next.reloads ? sortQuery(sorting).sortOrder : sorting.isDropdownOpen
  })
  expect(outcomes).toEqual([false, 'asc', 'desc', 'asc', true, false, 'desc', false])
  const cardShop = { ...UNSORTED_GOODS, playType: 'inreward' } as const
  expect([sortQuery(cardShop, true).typeCodes, sortQuery(cardShop).typeCodes]).toEqual([
    '["inreward"]',
    '["original","universalRebate"]',
  ])
})
