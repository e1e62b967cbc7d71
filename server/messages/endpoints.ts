import { messageCalls } from '../../app/core/calls/messages'
import type { MessageCounters } from '../../app/core/types/counters'
import { agencies } from '../agency/store'
import { waitingApplications } from '../applications/cardApplications'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { papersOf } from '../enterprises/audit'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { goodsCounters } from '../goods/counters'
import { pendingApplications } from '../groups/store'
import type { Person } from '../people/people'
import { teamIncomeOf } from '../promoters/annualFees'
import { adverts } from '../recruiting/adverts'
import { orderCounters } from '../trade/orderCounts'
import { countersOf } from './counters'
import { unreadMessages } from './store'

/** How the own enterprise stands. */
const enterpriseState = (world: World, { id }: Person): Partial<MessageCounters> => {
  const own = enterpriseOwnedBy(world, id)
  if (!own) return {}
  const { dataStatus } = papersOf(world, own.code)
  const clerkApplyCount = waitingApplications(world, own.code).length
  const jobAdCount = Number(adverts(world).has(own.code))
  return {
    clerkApplyCount,
    jobAdCount,
    groupApplyCount: pendingApplications(world, own.code).length,
    merchantType: own.merchantType,
    merchantTypeStatus: own.status,
    dataStatus,
  }
}

/** The whole record, as it is answered and pushed. */
export const unreadCounts = (world: World, user: Person): Partial<MessageCounters> => ({
  ...countersOf(world, user.id),
  ...unreadMessages(world, user.id),
  ...goodsCounters(world, user.id),
  ...orderCounters(world, user),
  ...enterpriseState(world, user),
  msgCenter_unread_minePromoterTeamSumIncomeNew: teamIncomeOf(world, user.id) || undefined,
})

const BILLS = { order: 'orderRevenueBillCount', merchant: 'promotionRevenueBillCount' } as const

export const messageEndpoints = answers(messageCalls, {
  messageUnReadCountTips: (_, { world, user }) => unreadCounts(world, user),
  setSettlementMessageRead({ mode }, { world, user }) {
    countersOf(world, user.id)[BILLS[mode === 'merchant' ? 'merchant' : 'order']] = 0
    return null
  },
  productAgentSetRead(_, { world, user }) {
    const own = enterpriseOwnedBy(world, user.id)
    for (const agency of agencies(world).values())
      if (agency.storeCode === own?.code) agency.isSeenByBrand = true
    return null
  },
  clerk_user_exchange_setRead(_, { world, user }) {
    countersOf(world, user.id).exchangeClerkApplyCount = 0
    return null
  },
  dyplsInfo({ caller = '', callee = '' }) {
    if (caller.length !== 11 || callee.length !== 11) refuse('无效的手机号码！')
    return `170${callee.slice(3)}`
  },
})
