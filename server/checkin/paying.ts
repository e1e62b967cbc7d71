import { getMerchantTypeName } from '../../app/core/merchantTypeNames'
import type { Enterprise, EnterpriseType } from '../../app/core/types/enterprise'
import type { CheckinOrderParams, FeeKind, PayWay } from '../../app/core/types/fees'
import { hiddenString, oneLine } from '../../app/core/utils/texts'
import { addOwnerCard } from '../cards/cards'
import type { Received } from '../core/answers'
import { chosenName, passesForOther } from '../core/names'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import type { World } from '../core/world'
import { papersOf } from '../enterprises/audit'
import { findEnterprise, isLiving } from '../enterprises/enterprises'
import { type Charge, closeFormer } from '../gateway/payOrders'
import { roomOwnedBy } from '../live/rooms'
import { type Person, people } from '../people/people'
import { creditAnnualFee } from '../promoters/annualFees'
import { mainStoreOf, tickets } from './codes'
import {
  awaitsTransfer,
  dueStep,
  type FeeOrder,
  feeOrders,
  isReplaceable,
  openOrderOf,
  PAID,
  stepsOf,
  titleOf,
} from './feeOrders'
import { application } from './founding'
import { addService, PAST_DUE, runUntil, typeServiceCode } from './membership'
import { tellOwner } from './news'
import { hasUnlimitedLive, YEAR } from './offers'
import { paidEnterprise, quote, stepFees } from './pricing'
import { beginAudit } from './review'
import { bookStep } from './stepBills'
import { addOrder, dropOrder } from './unfinished'

const TRANSFER_TIME = 120_000
const WAYS: PayWay[] = ['stepOnlineOnce', 'stepOnlineMore', 'stepOfflineOnce', 'stepDeposit']

/** What was paid for the membership itself: the first line, less the ticket that follows it. */
const annualFeeOf = ({ list: [membership, next] }: FeeOrder) => membership.fee + Math.min(0, next?.fee ?? 0)

/** An upgrade that costs the difference only leaves the end of the period alone. */
const paysYear = ({ list: [membership] }: FeeOrder) => Boolean(membership.text)

/** The message about a fee that is now paid in full. Who renews as a higher type has upgraded. */
const newsOf = (
  world: World,
  { kind, merchantType, merchantCode }: FeeOrder,
  formerType: string,
  isTransfer: boolean,
) => {
  if (kind !== 'checkin') return merchantType === formerType ? 'merchantPayRenew' : 'merchantPayUpgrade'
  if (merchantType === '365') return 'merchantCheckInAgree'
  return isTransfer || papersOf(world, merchantCode).dataStatus ? 'merchantPay' : 'merchantCheckInApply'
}

/** Puts a new branch under its main store, which may have closed since the order was placed. */
const joinChain = (world: World, branch: Enterprise, mainStoreCode: string) => {
  const main = findEnterprise(world, mainStoreCode)
  if (!isLiving(main)) return
  branch.mainStoreCode = main.code
  tellOwner(world, main.userId, 'merchantTips', `您的新分店${branch.name}已入驻，等待平台审核`)
}

/** Whoever has never named himself is called by his hidden phone number. His card says who is in charge instead. */
const nameFor = (world: World, { nickname, phone }: Person['user'], merchantCode: string) => {
  const { incharge } = papersOf(world, merchantCode)
  const isNamed = nickname !== hiddenString(phone, 3, 4)
  return isNamed || !incharge || passesForOther(world, incharge) ? undefined : { name: oneLine(incharge) }
}

/** Hands over what a fully paid order has bought. */
const fulfil = (world: World, order: FeeOrder, isTransfer: boolean) => {
  const { kind, merchantCode, merchantType } = order
  const enterprise = findEnterprise(world, merchantCode)
  feeOrders(world).delete(order.userId)
  enterprise.promoterId ??= order.promoterId
  for (const ticket of tickets(world).values())
    if (ticket.orderCode === order.code) ticket.used = { merchantCode, time: world.now() }
  for (const code of order.packages) addService(world, merchantCode, code)
  if (kind === 'service') return
  if (kind === 'merchantTypeBuy')
    return addService(world, merchantCode, typeServiceCode(merchantType), getMerchantTypeName(merchantType))

  const formerType = enterprise.merchantType
  enterprise.merchantType = merchantType as EnterpriseType
  const room = roomOwnedBy(world, order.userId)
  if (room && hasUnlimitedLive(merchantType)) room.timePack = -1
  enterprise.checkInST ??= world.now()
  if (paysYear(order)) {
    runUntil(world, enterprise, Math.max(world.now(), enterprise.checkInET ?? 0) + YEAR)
    if (enterprise.status === PAST_DUE) enterprise.status = 1
  }
  const { promoterId } = order
  if (promoterId) creditAnnualFee(world, { promoterId, merchantCode, kind, fee: annualFeeOf(order) })
  tellOwner(world, order.userId, newsOf(world, order, formerType, isTransfer))
  if (kind !== 'checkin') return
  if (order.mainStoreCode) joinChain(world, enterprise, order.mainStoreCode)
  const { user } = people(world).get(order.userId)!
  addOwnerCard(world, merchantCode, user, order.card ?? nameFor(world, user, merchantCode))
  beginAudit(world, enterprise)
}

const payDueStep = (world: World, order: FeeOrder, payMode?: string) => {
  const isTransfer = awaitsTransfer(order)
  const step = Object.assign(dueStep(order)!, { status: PAID, modifiedTime: world.now() })
  bookStep(world, order, step, 'type_pay', { payMode })
  if (!dueStep(order)) fulfil(world, order, isTransfer)
  else if (awaitsTransfer(order)) expectTransfer(world, order)
}

export const receiveTransfer = (world: World, order?: FeeOrder): void => {
  if (order && openOrderOf(world, order.userId) === order && awaitsTransfer(order)) payDueStep(world, order)
}

const expectTransfer = (world: World, order: FeeOrder) =>
  world.after(TRANSFER_TIME, () => receiveTransfer(world, order), 'transfer')

export const feeSubjects = (userId: string) => [`fee ${userId}`]

const chargeOf = (world: World, order: FeeOrder): Charge => {
  const step = dueStep(order)!
  return {
    title: titleOf(order),
    subjects: feeSubjects(order.userId),
    amount: step.fee,
    balance: 0,
    settle(payMode) {
      const isDue = openOrderOf(world, order.userId) === order && dueStep(order) === step
      if (isDue) payDueStep(world, order, payMode)
      return isDue
    },
    abandon() {},
  }
}

const checkAmount = (sent: string | undefined, due: number) => {
  if (sent !== undefined && Number(sent) !== due) refuse('支付金额有变动，请重新确认', 'amount.changed')
}

/** Opens a fee order, and charges its first step. */
export const feeCharge =
  (kind: FeeKind) =>
  (
    world: World,
    { id: userId }: Person,
    params: Received<CheckinOrderParams & { amount: number }>,
  ): Charge => {
    const clerkName = params.clerkName && chosenName(world, userId, params.clerkName)
    closeFormer(world, userId, feeSubjects(userId))
    const former = openOrderOf(world, userId)
    if (former && !isReplaceable(former)) refuse('您有未完成的缴费订单，请先完成或取消', 'fee.open')
    const { info, packages, ticketCodes, promoterId } = quote(world, userId, kind, params)
    if (!info.list.length) refuse('请选择要购买的增值服务')
    const way =
      WAYS.find(one => one === (params.stepType || 'stepOnlineOnce') && info[one]) ??
      refuse('不支持该缴费途径')
    const fees = stepFees(info.fee, way)
    checkAmount(params.amount, fees[0])
    const { merchantType, list } = info
    const enterprise =
      kind === 'checkin' ? application(world, userId, merchantType, params)() : paidEnterprise(world, userId)

    if (former) dropOrder(world, former)
    const code = `F${token()}`
    const order: FeeOrder = {
      code,
      userId,
      kind,
      merchantType,
      way,
      list,
      packages,
      promoterId,
      mainStoreCode: kind === 'checkin' ? mainStoreOf(world, params.ticketCode) : undefined,
      merchantCode: enterprise.code,
      createdTime: world.now(),
      steps: stepsOf(code, fees),
    }
    if (clerkName) {
      const { clerkHeadimg: headimg = '', clerkWx: wx = '', clerkPosition: position = '' } = params
      order.card = { name: clerkName, headimg, wx, position, phone: params.clerkPhone || enterprise.phone }
    }
    addOrder(world, order)
    for (const ticket of ticketCodes) tickets(world).get(ticket)!.orderCode = code
    if (awaitsTransfer(order)) expectTransfer(world, order)
    return chargeOf(world, order)
  }

/** Charges the step of the open order that is due now. */
export const stepCharge = (
  world: World,
  { id }: Person,
  params: Received<{ stepCode: string; amount: number }>,
): Charge => {
  closeFormer(world, id, feeSubjects(id))
  const order = openOrderOf(world, id)
  if (order?.way !== 'stepOnlineMore' || dueStep(order)!.code !== params.stepCode)
    return refuse('缴费步骤已更新，请稍后再试', 'step.changed')
  checkAmount(params.amount, dueStep(order)!.fee)
  return chargeOf(world, order)
}
