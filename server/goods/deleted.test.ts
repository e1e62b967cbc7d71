/*
 * Follows one deleted article through the shop's list, a news post, the cart and the favourites,
 * to show that it disappears where people buy but does not break what still refers to it.
 */
import { favouriteCalls } from '../../app/core/calls/favourites'
import { goodsCalls } from '../../app/core/calls/goods'
import { DELETED } from '../../app/core/types/source'
import { productCalls } from '../../app/product/calls'
import { demoWorld } from '../core/testing'
import { collect } from '../favourites/store'
import { news, showNews } from '../news/store'
import { findGoods } from './store'

const CONSUMER = '1001'
const OWNER = '1002'

test('deleted goods leave lists and posts, cannot be added to a cart, and fail no favourites', async () => {
  const { world, ask } = demoWorld()
  // Needs a post that names goods, as its first article is the one deleted below.
  const post = news(world).find(one => one.merchantCode === 'M1001' && one.eventCodes.length)!
  const [eventCode] = post.eventCodes
  const listed = async (statuses?: number[]) => {
    // The large page keeps the article from being missed merely because it is on a later one.
    const query = { storeCode: 'M1001', pageLimit: 1000, statuses }
    return (await ask(goodsCalls, 'eventStorePage', query, OWNER)).list.some(({ code }) => code === eventCode)
  }
  // Shows that it was listed before, without which its absence later would prove nothing.
  expect(await listed()).toBe(true)
  // E0 is collected last and so heads the favourites below.
  for (const contentCode of [eventCode, 'E0']) collect(world, CONSUMER, { type: 'event', contentCode })

  findGoods(world, eventCode).status = DELETED
  // Deleted goods are left out unless their status is asked for.
  expect([await listed(), await listed([DELETED])]).toEqual([false, true])
  expect(showNews(world, post, null).eventList!.map(({ code }) => code)).not.toContain(eventCode)
  await expect(ask(productCalls, 'cart_new_cart', { eventCode, num: 1 }, CONSUMER)).rejects.toThrow(
    '商品不存在',
  )
  const { list } = await ask(favouriteCalls, 'getMyCollectList', { type: 'event' }, CONSUMER)
  // The unknown code keeps its row without details, while the deleted article still shows its own
  // with the status.
  expect(list[0].info).toBeUndefined()
  expect(list[1].info).toMatchObject({ code: eventCode, status: DELETED })
})
