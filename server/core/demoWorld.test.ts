import { branchCalls } from '../../app/core/calls/branches'
import { cardCalls } from '../../app/core/calls/cards'
import { favouriteCalls } from '../../app/core/calls/favourites'
import { feedCalls } from '../../app/core/calls/feeds'
import { goodsCalls } from '../../app/core/calls/goods'
import { merchantCalls } from '../../app/core/calls/merchants'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { people } from '../people/people'
import { kinds } from '../pictures/kinds'
import { findObject } from '../storage/store'
import { demoWorld } from './testing'

const CONSUMER = '1001'

test('every picture and film that the records name is there', async () => {
  const { world, ask } = demoWorld()
  const records = [
    ...people(world).values(),
    ...enterprises(world).values(),
    await ask(goodsCalls, 'eventFastPage', { pageLimit: 200 }),
    await ask(merchantCalls, 'bizUserMerchantNewPage', { pageLimit: 100 }),
    await ask(feedCalls, 'merchantLiveListAsync', { skip: 0, limit: 20 }),
  ]
  const found = JSON.stringify(records).matchAll(/\/pictures\/(\w+)\/([\w.-]+)\/(\d+)\.png/g)
  const pictures = new Map(
    [...found].map(([address, kind, names, variant]) => [address, { kind, names, variant }]),
  )
  expect(pictures.size).toBeGreaterThan(500)
  const missing = [...pictures].filter(
    ([, { kind, names, variant }]) => !kinds[kind]?.(names.split('.'), Number(variant)),
  )
  expect(missing.map(([address]) => address)).toEqual([])
  const films = new Set(JSON.stringify(records).match(/demo\/\w+\.mp4/g))
  expect([...films].filter(key => !findObject(world, key))).toEqual([])
})

test('every type and every state of enterprise is there', () => {
  const all = [...enterprises(demoWorld().world).values()]
  expect(new Set(all.map(one => one.merchantType)).size).toBe(9)
  expect(new Set(all.map(one => one.status)).size).toBe(6)
})

test('favourites: collected once, found, shown on the goods, deleted', async () => {
  const { ask } = demoWorld()
  const collector = '1008'
  const key = { contentCode: 'E10001', type: 'event' } as const
  await ask(favouriteCalls, 'addToMyCollect', key, collector)
  await ask(favouriteCalls, 'addToMyCollect', { contentCode: 'M1002', type: 'company' }, collector)
  await expect(ask(favouriteCalls, 'addToMyCollect', key, collector)).rejects.toThrow('已经收藏过了')
  await expect(
    ask(favouriteCalls, 'addToMyCollect', { contentCode: 'E0', type: 'event' }, collector),
  ).rejects.toThrow('商品不存在')
  const list = (query: object, user = collector) =>
    ask(favouriteCalls, 'getMyCollectList', { pageIndex: 1, pageLimit: 15, ...query }, user)
  expect((await list({})).list.map(one => one.typeName)).toEqual(['company', 'event'])
  expect((await list({ keyword: '脐橙' })).count).toBe(1)
  expect((await list({}, '1004')).count).toBe(0)
  const goods = (user: string) => ask(goodsCalls, 'getEventProductInfo', { eventCode: 'E10001' }, user)
  expect([(await goods(collector)).isFavorites, (await goods('1004')).isFavorites]).toEqual([1, 0])
  const codes = (await list({ type: 'event' })).list.map(one => one.code)
  await ask(favouriteCalls, 'delMyCollect', { codes }, collector)
  expect((await list({})).list.map(one => one.storeCode)).toEqual(['M1002'])
})

test('partners have their role in the enterprise, others none', async () => {
  const { ask } = demoWorld()
  const roles = ['1002', '1006', '1005', CONSUMER].map(userId =>
    ask(cardCalls, 'clerk_apply_check_status', { merchantCode: 'M1001', userId }),
  )
  expect(await Promise.all(roles)).toEqual([2, 1, 0, -1])
})

test('branches are listed by area, and one may sell nothing of its own', async () => {
  const { ask, world } = demoWorld()
  const page = (area: object) =>
    ask(branchCalls, 'branchPage', {
      merchantCode: 'M1004',
      index: 1,
      limit: 100,
      districtCode: '',
      filter: '',
      ...area,
    })
  expect((await page({})).count).toBe(2)
  const inProvince = await page({ districtType: 'gdProvince', districtCode: '440000' })
  expect(inProvince.list.map(one => one.code)).toEqual(['M1006'])
  for (const change of [{ status: 2 }, { status: 1, hidden: 1 }] as const) {
    Object.assign(findEnterprise(world, 'M1005'), change)
    const figures = await ask(branchCalls, 'branchData', { merchantCode: 'M1004' })
    expect([(await page({})).list.map(one => one.code), figures?.branchCount]).toEqual([['M1006'], 1])
  }
  const own = (merchantCode: string) =>
    ask(branchCalls, 'configValue', { merchantCode, type: 'branchStore', code: 'branch.store.self' })
  expect([(await own('M1005'))!.value, (await own('M1006'))!.value]).toEqual(['1', '0'])
  // The workbench of a branch asks under its main store's code.
  const query = { merchantCode: 'M1004', type: 'branchStore', code: 'branch.store.self' }
  expect((await ask(branchCalls, 'configValue', query, '2006'))!.value).toBe('0')
})
