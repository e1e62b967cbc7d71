import { mainMineApi } from '../../app/pages/mainMine/calls'
import { agentCodesOf } from '../agency/store'
import { OWNER, staffOf } from '../cards/staff'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { startOfDay } from '../customers/days'
import { amountOf, countSince, customerFigures } from '../customers/figures'
import { buyersOf, ownScope } from '../customers/scope'
import { rightsOf, showRight } from '../enterprises/delegations'
import { branchesOf, enterprises, findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { favouritesOf } from '../favourites/store'
import { historyOf } from '../history/store'
import { livingCardsOf } from '../member/cards'
import { orderCountOf } from '../team/figures'
import type { Sale } from '../team/sales'
import { salesAt } from '../team/salesAt'
import { buyerOf, type Party } from '../trade/deals'
import { orderCounters } from '../trade/orderCounts'
import { ordersFor } from '../trade/orderQuery'
import { storeFor } from '../trade/sides'
import { findTrace } from '../trade/trace'

/** What the user is in an enterprise. Others than its staff learn nothing about it. */
const placeOf = (merchantCode: string | undefined, { world, user }: Context) =>
  staffOf(world, merchantCode).find(one => one.userId === user.id) ??
  refuse('您不是该企业的成员', 'permission.denied')

const newCustomers = (world: World, sales: Sale[], since: number) => countSince(buyersOf(world, sales), since)

const lastTrace = (world: World, party: Party) => {
  const sent = ordersFor(world, party).find(one => one.typeCode === 'logistics' && one.trackingNumberExist)
  const number = sent?.variables.find(({ keyName }) => keyName === 'tracking_number')?.value
  return findTrace(world, [party], number)
}

export const workbenchEndpoints = answers(mainMineApi, {
  getAuthInUser({ merchantCode }, context) {
    placeOf(merchantCode, context)
    const { code, name, headimg } = findEnterprise(context.world, merchantCode)
    return {
      code,
      name,
      headimg,
      permissions: rightsOf(context.world, context.user.id, code).map(showRight),
      merchantData: true,
      merchantUser: true,
    }
  },

  mineCounts(_, { world, user }) {
    return {
      favoritesCount: favouritesOf(world, user.id).length,
      browRecordCount: historyOf(world, user.id).length,
      vipCardCount: livingCardsOf(world, user.id).length,
    }
  },

  getOverview: ({ merchantCode }, context) => customerFigures(context.world, ownScope(context, merchantCode)),

  getManagementSas({ merchantCode }, context) {
    const { role, userId } = placeOf(merchantCode, context)
    const partners = staffOf(context.world, merchantCode).filter(
      one => role === OWNER || one.parentUserId === userId,
    )
    return {
      role_1_count: partners.filter(one => one.role === 1).length,
      role_0_count: partners.filter(one => one.role === 0).length,
      agent: agentCodesOf(context.world, merchantCode!).length,
    }
  },

  getMainStoreSas({ merchantCode }, context) {
    const { world, user } = context
    requireRight(world, user, merchantCode, 'owner')
    const month = new Date(startOfDay(world)).setDate(1)
    const own = salesAt(world, merchantCode!)
    const branches = [...enterprises(world).values()].filter(one => one.mainStoreCode === merchantCode)
    const living = branchesOf(world, merchantCode!)
    const sales = branches.flatMap(({ code }) => salesAt(world, code))
    return {
      amount: amountOf(own),
      newCustomerNum: newCustomers(world, own, month),
      brancheAmount: amountOf(sales),
      brancheCount: living.length,
      newBrancheCustomerNum: newCustomers(world, sales, month),
      newBrancheCount: living.filter(one => one.checkInST! >= month).length,
    }
  },

  getLastLogisticsByUser: (_, { world, user }) => lastTrace(world, buyerOf(user.id)),
  getLastLogisticsByBusiness: ({ storeCode }, { world, user }) =>
    lastTrace(world, storeFor(world, user, storeCode)),
  getStatistics({ storeCode }, { world, user }) {
    const sales = salesAt(world, storeFor(world, user, storeCode).id)
    return { orders: orderCountOf(sales), amount: amountOf(sales) }
  },
  getOrderCount: (_, { world, user }) => orderCounters(world, user),
})
