import { DELETED } from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { livingCards } from '../cards/cards'
import { demoWorld } from '../core/testing'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { findGoods, goodsStore } from '../goods/store'
import { BANNED, findRoom } from '../live/rooms'
import { isPublished, news } from '../news/store'
import { drawCode } from './codePictures'
import { sharedPage } from './sharedPage'

const postOf = (world: World) => news(world).find(one => one.merchantCode === 'M1001' && isPublished(one))!

const read = (world: World, path: string): string => {
  const end = jest.fn()
  const visit = {
    url: new URL(path, 'http://platform'),
    request: { headers: { host: 'platform' }, url: path },
    response: { writeHead() {}, end },
    world,
  }
  sharedPage.handle(visit as any)
  return end.mock.calls[0][0]
}

const homeOf = (world: World) =>
  [...goodsStore(world).events.values()].find(({ storeCode }) => storeCode === 'M1017')!

const cardOf = (world: World) => livingCards(world)[0]

const ROOM = 'liveRoom?roomId=9001&merchantCode=M1001'

test.each<[string, (world: World) => string, string, (world: World) => unknown, string]>([
  [
    'goods',
    () => 'commodityShare?eventCode=E10001',
    '¥',
    world => Object.assign(findGoods(world, 'E10001'), { status: DELETED }),
    '已失效',
  ],
  [
    'a home, whose price is only the deposit',
    world => `commodityShare?eventCode=${homeOf(world).code}`,
    '定金 ¥',
    world => Object.assign(homeOf(world), { status: DELETED }),
    '已失效',
  ],
  [
    'an enterprise',
    () => 'index?merchantCode=M1001',
    '青禾鲜果',
    world => Object.assign(findEnterprise(world, 'M1001'), { hidden: 1 }),
    '企业已下架',
  ],
  [
    'a post',
    world => `news?newsId=${postOf(world).id}`,
    '<h1>',
    world => Object.assign(postOf(world), { status: 2 }),
    '动态不存在或已删除',
  ],
  [
    'a card',
    world => `cardsIndex?cardId=${cardOf(world).id}`,
    ' · ',
    world => Object.assign(cardOf(world), { status: DELETED }),
    '名片已删除',
  ],
  [
    'a live room',
    () => ROOM,
    '果园直播 现摘现发',
    world => Object.assign(findRoom(world, '9001'), { status: BANNED }),
    '已被禁播',
  ],
  [
    'the live room of an enterprise',
    () => ROOM,
    '正在直播',
    world => Object.assign(findEnterprise(world, 'M1001'), { status: 0 }),
    '该企业已停止服务',
  ],
])('%s can be scanned from its page until it is gone', (_, pathIn, open, end, gone) => {
  const { world } = demoWorld()
  const path = `/share/${pathIn(world)}`
  const before = read(world, path)
  end(world)
  const after = read(world, path)
  expect([before.includes(open), before.includes('扫一扫打开'), before.includes(gone)]).toEqual([
    true,
    true,
    false,
  ])
  expect([after.includes(gone), after.includes('扫一扫打开'), after.includes('¥')]).toEqual([
    true,
    false,
    false,
  ])
})

test('the page of an announcement says what comes next and when, and its code opens the room', () => {
  const { world } = demoWorld()
  const link = '?roomId=9001&merchantCode=M1001'
  const notice = () => read(world, `/share/liveNotice${link}`)
  expect(notice()).toMatch(/车厘子到港专场.*青禾鲜果 \d{4}-\d\d-\d\d 20:00 开播/s)
  expect(notice()).toContain(drawCode(`http://platform/share/liveRoom${link}`))
  world.clock.advance(3 * DAY)
  expect(notice()).toContain('年货礼盒预订')
  world.clock.advance(9 * DAY)
  expect(notice()).toBe(read(world, `/share/liveRoom${link}`))
})
