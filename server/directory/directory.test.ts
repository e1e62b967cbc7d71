import { BENCHMARK_OFFER } from '../../app/core/appConstants'
import { directoryCalls, type MerchantQuery } from '../../app/core/calls/directory'
import { historyCalls } from '../../app/core/calls/history'
import { guessCalls } from '../../app/core/calls/orders'
import { placeCalls } from '../../app/core/calls/places'
import { productCalls } from '../../app/product/calls'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { findGoods } from '../goods/store'
import { liveRooms } from '../live/rooms'

const directory = () => {
  const demo = demoWorld()
  const list = async (query: MerchantQuery, user?: string) =>
    (await demo.ask(directoryCalls, 'merchantList', { limit: 1000, ...query }, user))!
  return { ...demo, list }
}

test('every scope counts its ranks among the listed enterprises', async () => {
  const { world, list } = directory()
  findEnterprise(world, 'M1002').hidden = 1
  const scopes = [
    [{ type: 'country' }, 'hotRankCountry'],
    [{ type: 'province', provinceId: 330200 }, 'hotRankProvince'],
    [{ type: 'local', merchantCityId: 330100 }, 'hotRankLocal'],
  ] as const
  for (const [query, rank] of scopes) {
    const rows = await list({ ...query, orderBy: 'hot' })
    expect(rows.length).toBeGreaterThan(5)
    expect(rows.map(row => row[rank])).toEqual(rows.map((_, place) => place + 1))
    expect(rows.filter(row => row.hidden || row.status !== 1)).toEqual([])
  }
})

test('without a city id the city is at the position sent, else the last known, else the default', async () => {
  const { ask, list } = directory()
  await ask(placeCalls, 'personalSetLocation', { cityId: 510100, lng: 104.06, lat: 30.57 }, '1001')
  const local = { type: 'local', merchantCityId: 1, orderBy: 'distance' } as const
  const lists = [
    await list({ ...local, lng: 114, lat: 22.5 }, '1001'),
    await list(local, '1001'),
    await list(local),
  ]
  expect(lists.map(rows => [...new Set(rows.map(row => row.merchantCityId))])).toEqual([
    ['440300'],
    ['510100'],
    ['330100'],
  ])
  const distances = lists[0].map(row => row.distance!)
  expect(distances).toEqual(distances.toSorted((a, b) => a - b))
  expect(distances[0]).toBeGreaterThan(0)
})

test('filters, and rooms only while they broadcast', async () => {
  const { world, list } = directory()
  expect(await list({ recommendType: 'benchmarking' })).toHaveLength(12)
  expect((await list({ filter: '龙坞茶庄', tagCode: 'food' })).map(row => row.code)).toEqual(['M1002'])
  expect(await list({ filter: '西溪社区', tagCodeType: 'nonOfficial' })).toEqual([])
  expect((await list({ filter: '咖啡' })).map(row => row.shortName)).toEqual(['湾区咖啡', '一盏茶饮'])
  expect(await list({ type: 'local', tagCode: 'toys' })).toEqual([])
  expect(await list({ type: 'province', tagCode: 'toys' })).not.toEqual([])
  const live = [...liveRooms(world).values()].filter(room => room.status === 1).map(room => room.id)
  expect((await list({})).flatMap(row => row.chatroomId ?? []).sort()).toEqual(live.sort())
})

test('a search begins with the enterprises of the city that it names', async () => {
  const { ask } = directory()
  const found = async (cityId: number) =>
    (await ask(directoryCalls, 'merchantFilterList', {
      type: 'country',
      filter: '有限公司',
      merchantCityId: cityId,
      limit: 1000,
    }))!.map(one => one.merchantCityId === '510100')
  const inChengdu = await found(510100)
  expect(inChengdu).toEqual(inChengdu.toSorted((one, other) => Number(other) - Number(one)))
  expect(await found(330100)).not.toEqual(inChengdu)
})

test('an enterprise recommended after a payment names its room only while it broadcasts', async () => {
  const { world, ask } = demoWorld()
  const rooms = [...liveRooms(world).values()]
  const rows = (await ask(guessCalls, 'guessMerchants', { size: 1000 }))!
  const named = rows.flatMap(row => rooms.filter(room => room.id === row.chatroomId))
  expect([...new Set(named.map(room => room.status))]).toEqual([1])
})

test('the benchmark offer can be ordered', async () => {
  const { world, ask } = demoWorld()
  const skuProperties = findGoods(world, BENCHMARK_OFFER).onshelfSkus[0].properties
  const order = { eventCode: BENCHMARK_OFFER, skuProperties, num: 1, price: 198_000 }
  expect(await ask(productCalls, 'originalEventNewSkuOrder', order, '1002')).toBeTruthy()
})

test('the history is the session’s, whichever user a call names', async () => {
  const { ask } = demoWorld()
  const page = async (user: string, catalog = 'all') =>
    (await ask(
      historyCalls,
      'getBrowseRecordLists',
      { catalog, index: 1, userId: '1001', recordType: 1 },
      user,
    ))!
  await ask(productCalls, 'addStoreBrowRecord', { eventCode: 'E10001' }, '1004')
  expect([(await page('1004', 'food')).count, (await page('1004', 'fashion')).count]).toEqual([1, 0])
  await ask(historyCalls, 'clearBrowRecord', { userId: '1001', recordType: 0 }, '1004')
  expect([(await page('1004')).count, (await page('1001')).count]).toEqual([0, 25])
})
