import { SHARED_PARTNER } from '../../app/core/types/card'
import { ON_SHELF } from '../../app/core/types/source'
import { HOUR } from '../../app/core/utils/dates'
import { cards, validCardsAt } from '../cards/cards'
import { between } from '../core/random'
import type { World } from '../core/world'
import { goodsStore } from '../goods/store'
import { libraryFiles } from '../library/store'
import { isPublished, news } from '../news/store'
import { actions } from '../radar/endpoints'
import { sentShares } from '../radar/shares'
import { type Report, type VisitKind, visits } from '../radar/visits'

const SHOP = 'M1001'
/** 可乐 has looked at this many things of 青禾鲜果. */
const [REGULAR, THINGS] = ['3203', 35]
const AGENT_GOODS = ['E9951', 'E9952', 'E9953']

type Seen = [kind: VisitKind, thingId: string]

const goodsOf = (world: World) =>
  [...goodsStore(world).events.values()]
    .filter(goods => goods.storeCode === SHOP && goods.status === ON_SHELF)
    .map((goods): Seen => ['goods', goods.code])

const thingsOf = (world: World): Seen[] =>
  [
    ['merchant', SHOP] as Seen,
    ['live', SHOP] as Seen,
    ...validCardsAt(world, SHOP)
      .filter(card => ['1005', '3001'].includes(card.userId))
      .map((card): Seen => ['clerk', card.id]),
    ...goodsOf(world),
    ...news(world)
      .filter(post => post.merchantCode === SHOP && isPublished(post))
      .slice(0, 8)
      .map((post): Seen => ['news', post.id]),
  ].slice(0, THINGS - 1)

/** A time of the last days, but not of the last 24 hours. */
const someTime = (world: World, days: number, name: string) =>
  world.now() - between(25, days * 24, name) * HOUR

visits.alsoSeed((all, world) => {
  const add = (visitorId: string, [kind, thingId]: Seen, time: number, record: Report = {}) =>
    all.push({ kind, visitorId, thingId, record, time, lastTime: time })
  const goods = goodsOf(world)
  // 陆小满 led 半夏, and 半夏 led 可乐 before her first order.
  add(REGULAR, goods[0], world.now() - 1330 * HOUR, { higherLevelCode: 'U3202', client: 'wxapp' })
  for (const thing of thingsOf(world))
    for (let n = between(1, 3, thing.join()); n > 0; n--)
      add(REGULAR, thing, someTime(world, 30, thing.join() + n))
  for (let n = 0; n < 60; n++) {
    const visitorId = String(between(3204, 3223, `visitor${n}`))
    add(visitorId, goods[n % goods.length], someTime(world, 30, `visit${n}`))
    add(visitorId, ['goods', AGENT_GOODS[n % 3]], someTime(world, 10, `agent${n}`))
  }
  for (const [visitorId, leaderId] of [
    ['3202', '1005'],
    ['3207', '1005'],
    ['3201', '1006'],
    ['3205', '1006'],
  ])
    add(visitorId, goods[1], someTime(world, 7, visitorId), { higherLevelCode: `U${leaderId}` })
  all.sort((one, other) => one.time - other.time)
})

actions.alsoSeed((all, world) => {
  const files = libraryFiles(world).filter(file => file.merchantCode === SHOP)
  for (const { title } of files.slice(0, THINGS - thingsOf(world).length))
    all.push({
      kind: 'learning',
      visitorId: REGULAR,
      record: { merchantCode: SHOP, sceneText: title },
      time: someTime(world, 6, title),
    })
})

sentShares.alsoSeed((all, world) => {
  const things = [...thingsOf(world).slice(0, 9), ...AGENT_GOODS.map((code): Seen => ['goods', code])]
  for (const userId of [REGULAR, '3201', '3202', '1005', '1006', '3001'])
    for (const [kind, thingId] of things)
      for (let n = between(0, 3, userId + kind + thingId); n > 0; n--)
        all.push({ kind, userId, thingId, time: someTime(world, 29, userId + kind + thingId + n) })
  all.sort((one, other) => one.time - other.time)
})

/** Shared partners who have sold nothing yet joined this week. */
cards.alsoSeed((all, world) => {
  for (const card of all.values())
    if (
      card.merchantCode === SHOP &&
      card.role === SHARED_PARTNER &&
      /^31(0[789]|1[2467])$/.test(card.userId)
    )
      card.joinedTime = someTime(world, 6, card.id)
})
