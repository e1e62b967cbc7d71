import { searchByEnterprise } from './hub/searchByEnterprise'
import { getIsShowBottom, hasRadar, pointsParamsOf } from './myCards/clerkListLogic'
import { mosaicOf } from './occasions/rules'
import { invitationCrop } from './partners/invitationCrop'
import { exchangeTexts } from './parts/labels'
import { apart, getAllBranchStore, scaledFigure } from './points/pointsRules'
import { inviteLink } from './posters/inviteLinks'
import { filterRemindKeys } from './search/suggestions'

test.each([
  ['科技', ['科技园', '科技', '云科技'], ['科技']],
  ['科技', ['云科技', '科技园', '科技馆'], ['科技馆', '科技园', '云科技']],
  ['KeJi', ['云科技', '茶庄', '科技园'], ['科技园', '云科技']],
  ['365', ['365小店'], []],
])('searching %s among %j', (text, names, found) => {
  const cards = names.map(merchantName => ({ merchantName }))
  expect(searchByEnterprise(cards, text).map(card => card.merchantName)).toEqual(found)
})

test('a text is suggested once, under its first label', () => {
  const sources = [
    { name: '青禾', merchantName: '青禾鲜果' },
    { name: '阿木', merchantName: '青禾' },
  ]
  expect(filterRemindKeys(sources, '青')).toEqual([
    { name: '青禾', position: '名字 ' },
    { name: '青禾鲜果', position: '公司' },
  ])
  expect(filterRemindKeys([{ name: 'Amy' }], 'am')).toHaveLength(1)
})

test.each([
  [501, 401, null],
  [600, 400, { left: 50, top: 0, width: 500, height: 400 }],
  [410, 400, { left: 0, top: 0, width: 500, height: 400 }],
  [300, 600, { left: 0, top: 180, width: 300, height: 240 }],
])('the crop of %i × %i', (width, height, crop) => expect(invitationCrop(width, height)).toEqual(crop))

test.each([
  [10_000, [10_000, '单']],
  [19_999, [1, '万单']],
])('the figure %i', (value, shown) => expect(scaledFigure(value, '单')).toEqual(shown))

test.each([
  [3, 2],
  [5, 2],
  [10, 3],
])('%i heads stand in %i rows', (count, rows) => {
  expect(mosaicOf(count)).toHaveLength(Math.min(count, 9))
  expect(new Set(mosaicOf(count).map(([, top]) => top)).size).toBe(rows)
})

test.each([
  [undefined, '?user=U1&id=M1&invite=true&role=1'],
  [{ batchShare: 't', batchId: null }, '&role=1&batchShare=t'],
  [{ batchShare: 't', batchId: '9' }, 'clerkApply?batchId=9'],
])('the link after %j', (batch, end) =>
  expect(inviteLink({ userCode: 'U1', merchantCode: 'M1', role: 1, batch }).endsWith(end)).toBe(true),
)

test('a store with a city alone stands in both district lists, as a city', () => {
  const { provinces, cities } = getAllBranchStore([
    { amapGeo: '{"citydata":{"name":"上海","adcode":"310100"}}' },
    { amapGeo: '' },
  ])
  expect([...provinces, ...cities].map(one => one.name + one.level)).toEqual(['上海city', '上海city'])
})

test('labels of neighbours do not cover one another, and none leaves the map', () => {
  const [one, other, far] = apart(
    [
      { x: 254, y: 107, width: 48 },
      { x: 260, y: 116, width: 48 },
      { x: 500, y: -90, width: 72 },
    ],
    375,
    290,
  )
  expect(one).toMatchObject({ x: 254, y: 107 })
  expect(other.y - one.y).toBeGreaterThanOrEqual(26)
  expect(far).toMatchObject({ x: 339, y: 13 })
})

test('a branch leads to its main store; an official card keeps the short row', () => {
  const branch = { merchantType: 'branchStore', merchantCode: 'B', mainMerchantCode: 'M' } as const
  expect(pointsParamsOf(branch)).toMatchObject({ mainStoreCode: 'M', styleId: 'card_control' })
  const official = { merchantType: 'official', merchantFunRadar: 1 } as const
  expect([hasRadar(official), getIsShowBottom(official)]).toEqual([true, false])
})

test.each([
  [0, undefined],
  [2, '已收藏'],
  [4, '申请交换时间已过期'],
])('the line of exchange state %i', (state, line) => expect(exchangeTexts(state)?.line).toBe(line))
