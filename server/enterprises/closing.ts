/** What becomes of everybody who has something with an enterprise that closes. */

import { ImGroupType } from '../../app/core/groups/groupRights'
import type { Enterprise } from '../../app/core/types/enterprise'
import { type BatchOrder, orderStatus } from '../../app/core/types/order'
import { fen2yuan } from '../../app/core/utils/money'
import { endAgencies } from '../agency/lifecycle'
import { agencies, isOpen, oneClickAgents } from '../agency/store'
import { decideApplication, waitingApplications } from '../applications/cardApplications'
import { validCardsAt } from '../cards/cards'
import { tellOfDismissal } from '../cards/removal'
import { tellOwner } from '../checkin/news'
import { endFeeOrders } from '../checkin/unfinished'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { decide } from '../groups/applications'
import { dissolve, dropMember } from '../groups/membership'
import { groups, pendingApplications } from '../groups/store'
import { closeRoomOf } from '../live/closing'
import { news } from '../news/store'
import { removePosts } from '../news/writing'
import { tell } from '../push/tell'
import { adverts } from '../recruiting/adverts'
import { shortVideos } from '../shortVideos/store'
import { refundBalances } from '../trade/balanceRefunds'
import { currentCoupons, USABLE, VOID } from '../trade/coupons'
import { isParty, type Party, storeOf } from '../trade/deals'
import { currentDeals } from '../trade/find'
import { release } from '../trade/sweep'
import { branchesOf, enterprises, isLiving } from './enterprises'
import { dropSettings } from './settings'

/**
 * closableOf refuses an enterprise with this status, so the value must stay falsy.
 */
const CANCELLED = 0
/**
 * With five different titles the text names three and ends in 等.
 */
const MOST_NAMED = 3

/**
 * Of what is not paid back, a deposit ends on its day, however far away, and a voucher whose code was given when its
 * seller writes it off: their buyer can do nothing about it.
 */
const endsWithoutBuyer = ({ items: [line], trackingNumberExist }: BatchOrder, { role }: Party) => {
  // Only the first line of an order is looked at, here and for the titles.
  const isCodeGiven = line.typeCode === 'virtual' && trackingNumberExist
  // Holds for buyers alone: the same order still keeps its seller from closing, since the seller
  // has yet to deliver or write it off. If the goods can be returned, the order counts for the
  // buyer too, who can still act on it.
  return (
    role === 'customer' && !line.returnAble && (isCodeGiven || ['deposit', 'estate'].includes(line.typeCode))
  )
}

/** Names the running orders and open claims of a buyer or an enterprise; "" when there are none. */
export const openOrdersText = (world: World, party: Party): string => {
  // Takes in every deal the party has a part in; the role in `party` says on which side.
  const own = currentDeals(world)
    .filter(deal => isParty(deal, party))
    .map(({ order }) => order)
  const claimed = own.filter(({ status }) => status === orderStatus.afterSale)
  const running = own.filter(order => order.status === orderStatus.paid && !endsWithoutBuyer(order, party))
  const all = [...claimed, ...running]
  if (!all.length) return ''
  // A count of 0 stays 0 here and is filtered out below. Two claims and one order give
  // 还有2笔售后未处理、1笔订单未完成, followed by the titles in brackets.
  const counts = [
    claimed.length && `${claimed.length}笔售后未处理`,
    running.length && `${running.length}笔订单未完成`,
  ]
  // Several orders of the same goods name them once, though each is counted.
  const titles = [...new Set(all.map(({ items }) => items[0].eventTitle))]
  const more = titles.length > MOST_NAMED ? '等' : ''
  return `还有${counts.filter(Boolean).join('、')}（${titles.slice(0, MOST_NAMED).join('、')}${more}）`
}

/** Refuses while buyers have paid and wait, or claims are open. */
export const requireNoOpenOrders = (world: World, { code }: Enterprise): void => {
  const open = openOrdersText(world, storeOf(code))
  if (open) refuse(`${open}，处理后才能注销企业`, 'merchant.orders.open')
}

/**
 * refundBalances settles the balances of this store and returns what each member had, in fen. The
 * messages are built from that result, not from the balances left afterwards.
 */
const returnBalances = (world: World, { code, name }: Enterprise) => {
  for (const { userId, paid, gift } of refundBalances(
    world,
    ({ storeCode }) => storeCode === code,
    '企业注销',
  )) {
    // A part of 0 drops out. Paid 5000 and gift 300 name both sums; a member with only a gift
    // reads that it lapsed, under the title 会员余额已失效.
    const ends = [
      paid && `您的会员余额 ¥${fen2yuan(paid)} 将原路退回`,
      gift && `赠送的 ¥${fen2yuan(gift)} 已失效`,
    ]
    const content = [`${name}已注销`, ...ends.filter(Boolean)].join('，')
    tell(world, userId, 'type_refund', {}, { title: paid ? '会员余额已退回' : '会员余额已失效', content })
  }
}

/** Nothing is left that they could be used for. */
const voidCoupons = (world: World, { code }: Enterprise) => {
  // Coupons in any other status keep it, so that the record of their use stays true.
  for (const { record } of currentCoupons(world))
    if (record.storeCode === code && record.status === USABLE) record.status = VOID
}

/**
 * Ends what people have with the enterprise, in an order that matters: waiting applications are
 * answered first, then the partners leave the groups, and only then are the groups dissolved.
 */
const endPartnerships = (world: World, { code, userId: ownerId }: Enterprise) => {
  for (const application of waitingApplications(world, code)) decideApplication(world, application, false)
  decide(world, pendingApplications(world, code))
  const own = [...groups(world).values()].filter(group => group.merchantCode === code)
  // A set, so that a person with several valid cards is told once.
  for (const userId of new Set(validCardsAt(world, code).map(card => card.userId))) {
    // The owner is not dismissed from his own enterprise; he stays in its groups until they are
    // dissolved.
    if (userId === ownerId) continue
    tellOfDismissal(world, userId, code, '已注销，您不再是其合伙人')
    // So that he is not told of each group too.
    for (const group of own) dropMember(world, group, userId)
  }
  for (const group of own) dissolve(world, group)
}

const withdrawPosts = (world: World, { code }: Enterprise) => {
  adverts(world).delete(code)
  // The ids are gathered before anything is removed, because copies are found by them: a branch's
  // copy has its own `id`, but its `syncId` is the id of the main store's post.
  const own = new Set(news(world).flatMap(post => (post.merchantCode === code ? post.id : [])))
  // Branches cannot delete the copies that they have of a main store's posts.
  removePosts(world, post => own.has(post.syncId ?? post.id))
  const videos = shortVideos(world)
  // Replaces the contents in place, since the array belongs to the world and other code reads that
  // same array.
  videos.splice(0, videos.length, ...videos.filter(video => video.merchantCode !== code))
}

/**
 * Ends agencies in both directions: those where the enterprise sells for others and those where
 * others sell for it. The last argument of endAgencies names the side that it was on.
 */
const endCooperations = (world: World, { code, userId }: Enterprise) => {
  const open = [...agencies(world).values()].filter(isOpen)
  endAgencies(
    world,
    open.filter(one => one.agentCode === code),
    'agent',
  )
  endAgencies(
    world,
    open.filter(one => one.storeCode === code),
    'store',
  )
  // The owner leaves the agents' groups of others. Those he owns are passed over here.
  for (const group of groups(world).values())
    if (group.type === ImGroupType.agents && group.owner !== userId) dropMember(world, group, userId)
  // The enterprise can stand in this map twice: as an agent in the sets of other stores, and as a
  // key with agents of its own. Both have to go.
  for (const agents of oneClickAgents(world).values()) agents.delete(code)
  oneClickAgents(world).delete(code)
}

/** The branches of a main store go on by themselves. */
const endChain = (world: World, { code, name, mainStoreCode }: Enterprise) => {
  for (const branch of branchesOf(world, code)) {
    // Cutting the link alone is not enough: the settings of type `branchStore` would go on
    // restricting a shop that has no main store to change them.
    branch.mainStoreCode = undefined
    dropSettings(world, branch.code, 'branchStore')
    tellOwner(world, branch.userId, 'merchantTips', `总店${name}已注销，您的店铺不再是其分店，可以自主经营`)
  }
  const main = enterprises(world).get(mainStoreCode ?? '')
  // The other direction: when the closing enterprise is itself a branch, its main store is told,
  // unless that is no longer living.
  if (main && isLiving(main)) tellOwner(world, main.userId, 'merchantTips', `分店${name}已注销`)
}

/**
 * Does not look for paid orders or open claims itself: the caller must have run
 * requireNoOpenOrders, as merchantCancel does through closableOf. It changes the given record in
 * place, and that record stays in the world with its new status, so old orders and messages can
 * still refer to it.
 */
export const closeEnterprise = (world: World, enterprise: Enterprise): void => {
  const { code } = enterprise
  const self = storeOf(code)
  // Only unpaid orders are released, whichever side of them the enterprise is on; orders in other
  // statuses are left as they are.
  for (const deal of currentDeals(world))
    if (isParty(deal, self) && deal.order.status === orderStatus.unpaid) release(world, deal, self)
  endCooperations(world, enterprise)
  endPartnerships(world, enterprise)
  withdrawPosts(world, enterprise)
  enterprise.status = CANCELLED
  endChain(world, enterprise)
  closeRoomOf(world, code)
  returnBalances(world, enterprise)
  voidCoupons(world, enterprise)
  endFeeOrders(world, code)
}
