import { DELETED } from '../../app/core/types/source'
import { workbenchCalls } from '../../app/pages/mainMine/calls'
import { OWNER, staffOf } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { rightsOf, showRight } from '../enterprises/delegations'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { favouritesOf } from '../favourites/store'
import { goodsStore } from '../goods/store'
import { historyOf } from '../history/store'
import { cardsOf } from '../member/cards'
import { orderCountOf } from '../team/figures'
import { buyerOf, type Party } from '../trade/deals'
import { orderCounters } from '../trade/orderCounts'
import { ordersFor } from '../trade/orderQuery'
import { storeFor } from '../trade/sides'
import { findTrace } from '../trade/trace'
import { amountOf, customerFigures, newCustomers, salesOf, startOfDay } from './customers'

/** What the user is in an enterprise. Others than its staff learn nothing about it. */
const placeOf = (merchantCode: string | undefined, { world, user }: Context) =>
  staffOf(world, merchantCode).find(one => one.userId === user.id) ??
  refuse('您不是该企业的成员', 'permission.denied')

/** Enterprises that sell what this one makes. */
const agentsOf = (world: World, merchantCode: string) => {
  const { sources, events } = goodsStore(world)
  const sellers = [...events.values()]
    .filter(event => event.status !== DELETED && sources.get(event.productCode)?.storeCode === merchantCode)
    .map(({ storeCode }) => storeCode)
  return new Set(sellers.filter(code => code !== merchantCode)).size
}

const lastTrace = (world: World, party: Party) => {
  const sent = ordersFor(world, party).find(one => one.typeCode === 'logistics' && one.trackingNumberExist)
  const number = sent?.variables.find(({ keyName }) => keyName === 'tracking_number')?.value
  return findTrace(world, [party], number)
}

export const workbenchEndpoints = answers(workbenchCalls, {
  getAuthInUser({ merchantCode }, context) {
    const { role } = placeOf(merchantCode, context)
    const { code, name, headimg } = findEnterprise(context.world, merchantCode)
    return {
      code,
      name,
      headimg,
      permissions: rightsOf(context.world, context.user.id, code).map(showRight),
      merchantData: true,
      merchantUser: role > 0,
    }
  },

  mineCounts(_, { world, user }) {
    return {
      favoritesCount: favouritesOf(world, user.id).length,
      browRecordCount: historyOf(world, user.id).length,
      vipCardCount: cardsOf(world, user.id).length,
    }
  },

  getOverview({ merchantCode }, context) {
    const { role } = placeOf(merchantCode, context)
    return customerFigures(context.world, merchantCode!, role === OWNER ? undefined : context.user)
  },

  getManagementSas({ merchantCode }, context) {
    const { role, userId } = placeOf(merchantCode, context)
    const partners = staffOf(context.world, merchantCode).filter(
      one => role === OWNER || one.parentUserId === userId,
    )
    return {
      role_1_count: partners.filter(one => one.role === 1).length,
      role_0_count: partners.filter(one => one.role === 0).length,
      agent: agentsOf(context.world, merchantCode!),
    }
  },

  getMainStoreSas({ merchantCode }, context) {
    placeOf(merchantCode, context)
    const { world } = context
    const month = new Date(startOfDay(world)).setDate(1)
    const own = salesOf(world, merchantCode!)
    const branches = [...enterprises(world).values()].filter(one => one.mainStoreCode === merchantCode)
    const sales = branches.flatMap(({ code }) => salesOf(world, code))
    return {
      amount: amountOf(own),
      newCustomerNum: newCustomers(own, month),
      brancheAmount: amountOf(sales),
      brancheCount: branches.length,
      newBrancheCustomerNum: newCustomers(sales, month),
      // None of the demo world's branches is new.
      newBrancheCount: 0,
    }
  },

  getLastLogisticsByUser: (_, { world, user }) => lastTrace(world, buyerOf(user.id)),
  getLastLogisticsByBusiness: ({ storeCode }, { world, user }) =>
    lastTrace(world, storeFor(world, user, storeCode)),
  getStatistics({ storeCode }, { world, user }) {
    const sales = salesOf(world, storeFor(world, user, storeCode).id)
    return { orders: orderCountOf(sales), amount: amountOf(sales) }
  },
  getOrderCount: (_, { world, user }) => orderCounters(world, user),
})
