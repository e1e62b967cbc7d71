import { historyCalls } from '../../app/core/calls/history'
import { isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { sorted } from '../core/filters'
import { pageOf } from '../core/paging'
import { nearestFirst, positionOf, showListed } from '../directory/query'
import { enterprises } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { favouritesOf } from '../favourites/store'
import { showGoods } from '../goods/show'
import { current, type StoredGoods } from '../goods/store'
import { existingGoods, histories, historyOf } from './store'

const entries = (
  all: StoredGoods[],
  { catalog = 'all', index }: { catalog?: string; index?: string },
  { world, user }: Context,
) =>
  pageOf(
    all.filter(goods => catalog === 'all' || isWithin(goods.tagCode, catalog)),
    { index },
    goods => ({ orderEvent: showGoods(world, current(world, goods), user) }),
  )

/** The user is the session's: a `userId` that a call names counts for nothing. */
export const historyEndpoints = answers(historyCalls, {
  getBrowseRecordLists: (query, context) =>
    entries(historyOf(context.world, context.user.id), query, context),

  clearBrowRecord(_, { world, user }) {
    histories(world).delete(user.id)
    return null
  },

  getFavoritesList(query, context) {
    const collected = favouritesOf(context.world, context.user.id).filter(one => one.type === 'event')
    const codes = collected.map(one => one.contentCode)
    return entries(existingGoods(context.world, codes), query, context)
  },

  getStoreFavoritesList(query, context) {
    const { world, user } = context
    const follows = favouritesOf(world, user.id).flatMap(({ id, type, contentCode }) => {
      const store = type === 'company' && enterprises(world).get(contentCode)
      return store && isListed(store) ? { id, store } : []
    })
    const here = positionOf(query, context)
    const away = here && query.orderBy === 'distanceNearest' ? nearestFirst(here) : undefined
    return pageOf(sorted(follows, away && (({ store }) => away(store))), query, ({ id, store }) => ({
      id,
      bizUserMerchant: showListed(context, store, here),
    }))
  },
})
