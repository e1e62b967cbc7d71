/*
 * Decides whether an account may go, and takes it apart. `requireRemovable` only reads and
 * refuses; `removeAccount` does not call it, so a caller who wants the checks must make them
 * first. The removal first ends what the person takes part in, then pays back balances, deletes
 * private data and gives the person a nameless look, and at last rewrites orders and bills with
 * that look. The person stays in the world, marked as removed, so that records pointing to the id
 * still find someone.
 */
import { orderStatus } from '../../app/core/types/order'
import { jsonParse } from '../../app/core/utils/json'
import { fen2yuan } from '../../app/core/utils/money'
import { sum } from '../../app/core/utils/numbers'
import { MINIMUM_WITHDRAWAL } from '../../app/wallet/withdrawal/withdrawalRules'
import { withdrawApplications } from '../applications/cardApplications'
import { livingCards } from '../cards/cards'
import { endCard } from '../cards/removal'
import { refuse } from '../core/refusal'
import { endSessions } from '../core/sessions'
import type { World } from '../core/world'
import { closeEnterprise, openOrdersText } from '../enterprises/closing'
import { delegate, grants } from '../enterprises/delegations'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { release as releaseFavourites } from '../favourites/store'
import { bankCards } from '../gateway/bankCards'
import { decide } from '../groups/applications'
import { dissolve, dropMember } from '../groups/membership'
import { groupApplications, groups } from '../groups/store'
import { histories } from '../history/store'
import { messageStore, type StoredMessage } from '../messages/store'
import { endOccasionsOf } from '../occasions/store'
import { changePhone, type Person } from '../people/people'
import { portrait } from '../pictures/address'
import { endRole, promoters } from '../promoters/store'
import { customerLinks } from '../team/customerLinks'
import { refundBalances } from '../trade/balanceRefunds'
import { carts } from '../trade/carts'
import { buyerOf, deals, isParty } from '../trade/deals'
import { currentDeals } from '../trade/find'
import { contactIdOf } from '../trade/newOrder'
import { release } from '../trade/sweep'
import { ledger } from '../wallet/ledger'
import { settlementSumOf } from '../wallet/sums'
import { forgetAddresses } from './addresses'
import { certifications } from './certifications'

/** What a person can withdraw, or will be able to; less than the least withdrawal stays behind. */
const withdrawableMoney = (world: World, userId: string): number => {
  const sums = settlementSumOf(world, userId)
  const ofOrders = sum([sums.OutstandingOrdersIncome, sums.order_pending, sums.order_waiting].map(Number))
  const ofPromotion = sum([sums.merchant_pending, sums.merchant_waiting].map(Number))
  // Orders and promotion are measured against the minimum separately: two sums just below it count
  // as nothing, even if together they would exceed it. A sum equal to the minimum counts. Money
  // already being paid out counts at any size.
  return sum([ofOrders, ofPromotion].filter(fen => fen >= MINIMUM_WITHDRAWAL)) + Number(sums.paying)
}

/** Refuses while something would be lost with the account, or others still wait for its holder. */
export const requireRemovable = (world: World, { id }: Person): void => {
  // The first obstacle found is the one reported, in the order enterprise, orders, money. Somebody
  // with several of them learns of the next after clearing the one before.
  const own = enterpriseOwnedBy(world, id)
  if (own && own.status > 0) refuse(`请先注销您的企业“${own.name}”，再注销账户`, 'account.merchant')
  const open = openOrdersText(world, buyerOf(id))
  if (open) refuse(`${open}，处理后才能注销账户`, 'account.orders')
  const money = withdrawableMoney(world, id)
  if (money) refuse(`钱包里还有¥${fen2yuan(money)}未提现到账，提现后才能注销账户`, 'account.money')
}

/** Takes away in place whatever belongs to the person. */
const drop = <T>(all: T[], isHis: (one: T) => boolean) => {
  // The array itself is emptied and refilled, because the world holds on to it; a new array would
  // leave the stored one unchanged.
  const rest = all.filter(one => !isHis(one))
  all.splice(0, all.length, ...rest)
}

/**
 * Expects to run while the person still has his old record. What he owns is ended, and what
 * belongs to others merely loses him.
 */
const leaveEverything = (world: World, { id }: Person) => {
  for (const deal of currentDeals(world))
    if (isParty(deal, buyerOf(id)) && deal.order.status === orderStatus.unpaid)
      release(world, deal, buyerOf(id))
  withdrawApplications(world, id)
  endOccasionsOf(world, id)
  for (const card of livingCards(world)) if (card.userId === id) endCard(world, card, 'holder')
  // Walks over a copy, since `delegate` with an empty list of rights may change the grants during
  // the loop.
  for (const { userId, merchantCode } of [...grants(world)])
    if (userId === id) delegate(world, id, merchantCode, [])
  // `dropMember` is called for each group he does not own, also for those he never joined, so it
  // has to put up with someone who is no member.
  for (const group of groups(world).values()) {
    if (group.owner === id) dissolve(world, group)
    else dropMember(world, group, id)
  }
  // Only his applications with status 0 are passed on, so those decided earlier keep their
  // outcome.
  decide(
    world,
    groupApplications(world).filter(one => one.userId === id && one.status === 0),
  )
  // The link stays in the list and only loses its binding. Links in which he is the partner are
  // not touched by this line.
  for (const link of customerLinks(world)) if (link.customerId === id) link.isBound = false
  const promoter = promoters(world).get(id)
  if (promoter) endRole(promoter)
}

const forget = (world: World, { id }: Person) => {
  carts(world).delete(id)
  histories(world).delete(id)
  certifications(world).delete(id)
  releaseFavourites(world, id, () => true)
  forgetAddresses(world, id)
  drop(bankCards(world), ({ userId }) => userId === id)
  // A visitor message lies in the box of someone else and names him only inside its JSON, so the
  // recipient's id would not find it. The box is tested first, which spares parsing all other
  // messages.
  const tellsOfHim = ({ box, json }: StoredMessage) =>
    box === 'visitor' && jsonParse(json)?.data?.userId === id
  drop(messageStore(world).all, message => message.userId === id || tellsOfHim(message))
}

/** Enterprises and buyers keep their orders, but no longer read in them who he was. */
const hideInOrders = (world: World, { id, user: { nickname, headimg } }: Person) => {
  // Needs the person's new look to be in place already, as the name written here comes from it.
  // Store and contact are handled before the `continue`, because he can be either of them in an
  // order that somebody else placed.
  for (const { order } of deals(world).values()) {
    if (order.onshelfStore.userId === id)
      Object.assign(order.onshelfStore, { userNickname: nickname, userPhone: '' })
    if (contactIdOf(order) === id) Object.assign(order, { linkman: nickname, phone: '' })
    if (order.user.id !== id) continue
    // A new object replaces the old one, so other fields the buyer's record held disappear as
    // well. The address is emptied only for type `user`; other kinds keep theirs.
    order.user = { id, nickname, headimg, phone: '' }
    if (order.addressType === 'user') order.address = ''
  }
}

/** Nor do those read it who have got a gift from him, or given him one. */
const hideInBills = (world: World, { id, user: { nickname, headimg } }: Person, formerName: string) => {
  // Both sides of a gift share a relation code, so the codes on his own bills lead to the bills of
  // the others.
  const codes = new Set(ledger(world).flatMap(bill => (bill.userId === id ? bill.relationCode : [])))
  for (const bill of ledger(world)) {
    if (!bill.relation?.fromUserId || bill.userId === id || !codes.has(bill.relationCode)) continue
    if (!bill.summary.endsWith(formerName)) continue
    // Only the end of the text is exchanged: with the former name "Anna", "Gift from Anna" loses
    // its last four characters and gets the new nickname instead.
    bill.summary = bill.summary.slice(0, -formerName.length) + nickname
    bill.picture = headimg
  }
}

/** The account can no longer be entered, and what others see of it has no name. */
export const removeAccount = (world: World, person: Person): void => {
  const own = enterpriseOwnedBy(world, person.id)
  // A check-in that was never paid.
  if (own?.status) closeEnterprise(world, own)
  leaveEverything(world, person)
  refundBalances(world, ({ userId }) => userId === person.id, '账户注销')
  forget(world, person)
  // The phone goes before the user record is read below, so the new record takes over the emptied
  // number.
  changePhone(person, '')
  Object.assign(person, { password: '', pin: '', wechat: undefined, apple: undefined, isRemoved: true })
  // The nickname is kept in a local because `hideInBills` needs the former name after the record
  // has been replaced.
  const { id, code, username, phone, nickname } = person.user
  const look = { nickname: '已注销用户', headimg: portrait('bust-in-silhouette') }
  // Built from named fields instead of a copy, so whatever else the old record held, such as tags,
  // is not carried over.
  person.user = { id, code, username, phone, ...look }
  hideInOrders(world, person)
  hideInBills(world, person, nickname)
  endSessions(world, person)
}
