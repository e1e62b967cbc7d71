import { favouriteCalls } from '../../app/core/calls/favourites'
import { merchantCalls } from '../../app/core/calls/merchants'
import { complaintCalls, newsCalls, newsTypeCalls, participantCalls } from '../../app/core/calls/news'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import { messagesOf } from '../messages/store'
import { findPicture } from '../pictures/page'
import { storeObject } from '../storage/store'
import { news } from './store'

const [BUYER, OWNER, DELEGATE, MAIN_STORE, BRANCH] = ['1001', '1002', '1006', '2004', '2005']
const SHOP = 'M1001'

const start = () => {
  const demo = demoWorld()
  const body = (text: string, more = {}) => ({
    type: '1',
    description: text,
    json: [{ type: 'text', value: text }],
    ...more,
  })
  return {
    ...demo,
    publish: async (user: string, text: string, more = {}) =>
      (await demo.ask(newsCalls, 'bizUserMerchantNewAdd', body(text, more), user))!,
    edit: async (user: string, id: string, text: string, more = {}) =>
      (await demo.ask(newsCalls, 'bizUserMerchantNewEdit', body(text, { id, ...more }), user))!,
    list: (merchantCode: string, user?: string) =>
      demo.ask(newsCalls, 'bizUserMerchantNewList', { merchantCode, hidden: 0, limit: 100 }, user),
  }
}

test('a delegate writes types and posts for the enterprise; a stranger does not', async () => {
  const { ask, publish, edit, list } = start()
  const addType = (user: string) =>
    ask(
      newsTypeCalls,
      'bizUserMerchantNewTypeDefAdd',
      { typeName: '果园', sort: 2, permissionCode: SHOP },
      user,
    )
  await expect(addType(BUYER)).rejects.toThrow('没有权限')
  await addType(DELEGATE)
  const { id, type, typeName } = (await ask(newsTypeCalls, 'bizUserMerchantNewTypeList', {}, OWNER)).at(-1)!
  expect(typeName).toBe('果园')
  await expect(publish(BUYER, '开园', { type, merchantCode: SHOP })).rejects.toThrow('没有权限')
  const post = await publish(DELEGATE, '开园', { type, merchantCode: SHOP })
  await expect(edit(MAIN_STORE, post.id, '改了', { merchantCode: 'M1004' })).rejects.toThrow('没有权限')
  await expect(ask(newsTypeCalls, 'bizUserMerchantNewTypeDefDel', { id }, MAIN_STORE)).rejects.toThrow(
    '分类不存在',
  )

  await ask(newsTypeCalls, 'bizUserMerchantNewTypeDefEdit', { id, typeName: '桃园', sort: 0 }, OWNER)
  expect((await ask(newsTypeCalls, 'bizUserMerchantNewTypeList', {}, OWNER)).at(-1)!.typeName).toBe('桃园')
  expect((await list(SHOP))[0]).toMatchObject({ id: post.id, typeName: '桃园' })
  await ask(newsTypeCalls, 'bizUserMerchantNewTypeDefDel', { id }, OWNER)
  expect((await list(SHOP))[0]).toMatchObject({ type: '1', typeName: '日常' })
})

test('followers hear of a post when it is public for the first time, not of its later edits', async () => {
  const { world, ask, publish, edit } = start()
  await ask(favouriteCalls, 'addToMyCollect', { type: 'company', contentCode: SHOP }, BUYER)
  const told = () => messagesOf(world, BUYER, 'system').filter(one => one.type === 'release_news').length
  const { id } = await publish(OWNER, '违规')
  const shop = findEnterprise(world, SHOP)
  const counts = [told()]
  for (const hidden of [1, 0, 0] as const) {
    shop.hidden = hidden
    await edit(OWNER, id, '桃子')
    counts.push(told())
  }
  expect(counts).toEqual([0, 0, 1, 1])

  // Who follows only a branch that is taken down cannot read its copy.
  await ask(favouriteCalls, 'addToMyCollect', { type: 'company', contentCode: 'M1005' }, BUYER)
  for (const hidden of [1, 0] as const) {
    findEnterprise(world, 'M1005').hidden = hidden
    await publish(MAIN_STORE, `上新${hidden}`, { syncToBranch: true })
    counts.push(told())
  }
  expect(counts.slice(-2)).toEqual([1, 2])
})

test('a refused post is found by its managers only, until it is edited', async () => {
  const { ask, publish, edit, list } = start()
  const { id } = await publish(OWNER, '桃子')
  await ask(favouriteCalls, 'addToMyCollect', { type: 'news', contentCode: id }, BUYER)
  const sightings = async () => [
    (await list(SHOP, BUYER)).some(post => post.id === id),
    (await ask(merchantCalls, 'bizUserMerchantNewPage', { hidden: 0 }, BUYER)).list.some(
      post => post.id === id,
    ),
    (await ask(favouriteCalls, 'getMyCollectList', { type: 'news' }, BUYER)).list.some(
      one => one.info?.id === id,
    ),
    await ask(newsCalls, 'bizUserMerchantNewInfo', { newsId: id }, BUYER).then(Boolean, () => false),
  ]
  await edit(OWNER, id, '违规的桃子')
  expect(await sightings()).toEqual([false, false, false, false])
  expect((await list(SHOP, DELEGATE))[0]).toMatchObject({ id, status: -1, reason: expect.any(String) })
  await edit(OWNER, id, '好桃子')
  expect(await sightings()).toEqual([true, true, true, true])
})

test("copies follow the main store's post; a branch's own post waits", async () => {
  const { ask, world, publish, edit, list } = start()
  const { id } = await publish(MAIN_STORE, '上新', { syncToBranch: true })
  const copies = () => news(world).filter(post => post.syncId === id)
  await edit(MAIN_STORE, id, '改期', { syncToBranch: true })
  expect(copies().map(post => post.description)).toEqual(['改期', '改期'])
  const [copy] = await list('M1005', BRANCH)
  await expect(ask(newsCalls, 'bizUserMerchantNewDelParams', { id: copy.id }, BRANCH)).rejects.toThrow(
    '分店无法',
  )
  await ask(newsCalls, 'bizUserMerchantNewDelParams', { id }, MAIN_STORE)
  expect(copies()).toEqual([])

  const own = await publish(BRANCH, '加炒一锅')
  expect(own.status).toBe(2)
  world.clock.advance(10_000)
  expect((await list('M1005'))[0].id).toBe(own.id)
})

test('a post carries up to six goods of its own store, and an edit replaces them', async () => {
  const { world, publish, edit } = start()
  const codes = (picks: (storeCode: string, typeCode: string) => boolean) =>
    [...goodsStore(world).events.values()]
      .filter(one => !one.draft && picks(one.storeCode, one.typeCode))
      .map(({ code }) => code)
  const own = codes((store, kind) => store === SHOP && kind !== 'inreward')
  const refused: [string[], string][] = [
    [own.slice(0, 7), '最多选择6个商品'],
    [codes(store => store !== SHOP).slice(0, 1), '只能携带本店商品'],
    [codes((store, kind) => store === SHOP && kind === 'inreward').slice(0, 1), '不能携带名片商城商品'],
  ]
  for (const [eventList, message] of refused)
    await expect(publish(OWNER, '好货', { eventList })).rejects.toThrow(message)
  const post = await publish(OWNER, '好货', { eventList: own.slice(0, 2) })
  expect(post.eventList).toHaveLength(2)
  expect((await edit(OWNER, post.id, '卖完了')).eventList).toEqual([])
})

test.each([
  ['panorama', true],
  ['goods', false],
])('a %s picture becomes a panorama after two seconds: %s', async (kind, converts) => {
  const { ask, world } = start()
  const picture = await findPicture(`/pictures/${kind}/peach/0.png`, 120)
  storeObject(world, 'upload/a.png', { type: 'image/png', name: 'a.png', body: picture!.body as Buffer })
  const link = async () =>
    (await ask(newsCalls, 'convert_image_info', { url: 'http://platform/objects/upload/a.png' }, OWNER)).link
  expect(await link()).toBeUndefined()
  world.clock.advance(2000)
  expect(Boolean(await link())).toBe(converts)
})

test('whoever complains is told once it is handled', async () => {
  const { ask, world } = start()
  await ask(complaintCalls, 'complaintAdd', { code: SHOP, reason: '虚假宣传' }, BUYER)
  const told = () => messagesOf(world, BUYER, 'system').filter(one => one.type === 'feedbackReply').length
  expect(told()).toBe(0)
  world.clock.advance(30_000)
  expect(told()).toBe(1)
})

test('participants come 20 a page, counted from 0', async () => {
  const { ask } = start()
  const pages = await Promise.all(
    [0, 1, 2].map(pageIndex => ask(participantCalls, 'eventAttend_page', { eventCode: 'E10001', pageIndex })),
  )
  expect(new Set(pages.flatMap(({ list }) => list.map(({ id }) => id))).size).toBe(45)
})

test('the job offers of all enterprises come without the articles of the platform', async () => {
  const { list } = await start().ask(merchantCalls, 'bizUserMerchantNewPage', {
    type: 'recruit',
    includePlatform: true,
    pageLimit: 100,
  })
  expect(list.length).toBeGreaterThan(0)
  expect(list.filter(post => post.type !== 'recruit')).toEqual([])
})
