import { goodsCalls } from '../../app/core/calls/goods'
import type { CartLine } from '../../app/core/types/cart'
import { listPrice } from '../../app/home/goodsCard'
import { demoWorld } from '../core/testing'
import { addressTypeOf } from '../trade/newOrder'
import { showGoods } from './show'
import { goodsStore } from './store'

const { ask, world } = demoWorld()
const OWNER = '1002'
const titles = (page: { list: { title: string }[] }) => page.list.map(goods => goods.title)

test('pages: 0 and 1 are the first, past the end the list is empty', async () => {
  const page = (pageIndex: number) =>
    ask(goodsCalls, 'eventFastPage', { tagCodes: ['food'], pageIndex, pageLimit: 30 })
  const first = await page(1)
  const last = Math.ceil(first.count / 30)
  expect(last).toBeGreaterThan(1)
  expect(first).toMatchObject({ index: 1, limit: 30, page: last })
  expect(await page(0)).toEqual(first)
  expect((await page(last)).list).toHaveLength(first.count - 30 * (last - 1))
  expect((await page(last + 1)).list).toEqual([])
  const pages = await Promise.all(Array.from({ length: last }, (_, i) => page(i + 1)))
  const all = new Set(pages.flatMap(({ list }) => list.map(goods => goods.code)))
  expect(all.size).toBe(first.count)
})

test.each([
  ['goods kind', { productTypeCode: 'fresh' }, goods => goods.product.typeCode === 'fresh'],
  [
    'kinds',
    { productTypeCodes: ['virtual', 'deposit'] },
    goods => /virtual|deposit/.test(goods.product.typeCode),
  ],
  ['excluded kinds', { excludedProductTypeCodes: ['estate'] }, goods => goods.product.typeCode !== 'estate'],
  ['play types', { typeCodes: ['universalRebate'] }, goods => goods.rebateEventProducts[0].bonus > 0],
  ['industry with those below it', { tagCodes: ['fashion'] }, goods => /女装|鞋靴/.test(goods.tagName)],
  ['collected in the shop', { addressType: 'merchant' }, goods => goods.product.addressType === 'merchant'],
  ['shop', { storeCode: 'M1001' }, goods => goods.merchant.shortName === '青禾鲜果'],
  [
    'category',
    { storeCode: 'M1001', categoryCode: 'M1001C1' },
    goods => goods.categoryCodes[0].name === '柑橘',
  ],
  ['words of the title', { keyword: ' 咖啡 ' }, goods => /咖啡/.test(goods.title + goods.description)],
  ['words that stand apart', { keyword: '龙井 100g' }, goods => /龙井.*100g/.test(goods.title)],
  [
    'a word that is in the name of the shop too',
    { storeCode: 'M1001', keyword: '鲜果' },
    goods => /鲜果/.test(goods.title + goods.description),
  ],
] as [string, object, (goods: any) => boolean][])('filter by %s', async (_, query, fits) => {
  const { list, count } = await ask(goodsCalls, 'eventFastPage', { ...query, pageLimit: 200 })
  expect(count).toBeGreaterThan(1)
  expect(count).toBeLessThan((await ask(goodsCalls, 'eventFastPage')).count)
  expect(list.filter(goods => !fits(goods))).toEqual([])
})

test('all goods say before the order how they will be handed over', () => {
  const goods = [...goodsStore(world).events.values()].map(one => showGoods(world, one, null))
  const others = goods.filter(event => addressTypeOf({ event } as CartLine) !== event.addressType)
  expect(others.map(({ title }) => title)).toEqual([])
})

test('sorting by price and by distance from the visitor', async () => {
  const cheap = await ask(goodsCalls, 'eventFastPage', {
    sortType: 'price',
    sortOrder: 'asc',
    pageLimit: 200,
  })
  const prices = cheap.list.map(goods => listPrice(goods)!)
  expect(prices).toEqual([...prices].sort((a, b) => a - b))
  const chengdu = { lng: 104.0665, lat: 30.5723 }
  const near = await ask(goodsCalls, 'eventFastPage', { sortType: 'distance', sortOrder: 'asc', ...chengdu })
  expect(near.list.every(goods => goods.merchant.addr.includes('成都'))).toBe(true)
})

test('goods off the shelf are shown to those who manage the shop only', async () => {
  const query = { storeCode: 'M1001', statuses: [2, 3, 4], pageLimit: 50 }
  expect(titles(await ask(goodsCalls, 'eventStorePage', query))).toEqual([])
  expect(titles(await ask(goodsCalls, 'eventStorePage', query, '1001'))).toEqual([])
  expect(titles(await ask(goodsCalls, 'eventStorePage', query, OWNER))).toEqual(
    expect.arrayContaining(['冬枣 试卖', '哈密瓜 西州蜜25号', '野生蓝莓果干 250g']),
  )
})

test('two specifications, one combination missing, stocks 5, 2 and 0', async () => {
  const { list } = await ask(goodsCalls, 'eventFastPage', { keyword: '亚麻宽松衬衫' })
  const { product, onshelf, originalEventProducts } = list[0]
  expect(product.skus.map(sku => [sku.name, sku.stock])).toEqual([
    ['白-M', 5],
    ['白-L', 2],
    ['麻灰-M', 0],
  ])
  expect(product.stock).toBe(7)
  const keys = product.skus.map(sku => sku.properties)
  expect(onshelf.onshelfSkus.map(sku => sku.properties)).toEqual(keys)
  expect(originalEventProducts!.map(sku => sku.skuProperties)).toEqual(keys)
  const specs = await ask(goodsCalls, 'productSpecList', { productCode: product.code })
  expect(specs.map(group => [group.name, group.productSpecs.map(spec => spec.value)])).toEqual([
    ['颜色', ['白', '麻灰']],
    ['尺码', ['M', 'L']],
  ])
})

test('an agent sells from the stock of the maker, at a price of its own', async () => {
  const { list } = await ask(goodsCalls, 'eventFastPage', { keyword: '怪味花生' })
  const [own, agent] = ['M1004', 'M1006'].map(shop => list.find(goods => goods.storeCode === shop)!)
  expect(agent.product.code).toBe(own.product.code)
  expect([own.minPrice, agent.minPrice]).toEqual([1590, 1680])
  expect(agent.product.store.code).toBe('M1004')
})

test('joining in counts once a person', async () => {
  const join = (user?: string) => ask(goodsCalls, 'originalEvent_attend', { eventCode: 'E10001' }, user)
  const joined = async () =>
    (await ask(goodsCalls, 'getEventProductInfo', { eventCode: 'E10001' })).attendNum!
  const before = await joined()
  await join('1001')
  await expect(join('1001')).rejects.toMatchObject({ resultCode: 'duplicate_error' })
  await expect(join()).rejects.toMatchObject({ status: 401 })
  expect(await joined()).toBe(before + 1)
})

test.each([
  ['a page that is no number', 'eventFastPage', { pageIndex: 'x' }],
  ['a negative size', 'eventFastPage', { pageLimit: -1 }],
  ['a list that is no list', 'eventFastPage', { typeCodes: '{"a":1}' }],
  ['broken JSON', 'productPage', { statuses: '[1' }],
  ['unknown goods', 'getEventProductInfo', { eventCode: 'nope' }],
  ['no shop', 'eventFastHomePage', {}],
  ['an unknown template', 'logisics_detail_info', { code: '__proto__' }],
] as [string, keyof typeof goodsCalls, any][])('%s is refused with a message', async (_, name, query) => {
  await expect(ask(goodsCalls, name, query)).rejects.toMatchObject({ status: 400, message: /./ })
})
