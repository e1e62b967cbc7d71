import { CERT } from '../../app/core/calls/certification'
import {
  type BilloutRecord,
  type BilloutSum,
  settlementStatus,
  type WithdrawMode,
} from '../../app/core/types/settlement'
import { fen2yuan } from '../../app/core/utils/money'
import { MINIMUM_WITHDRAWAL, netAmount } from '../../app/wallet/withdrawal/withdrawalRules'
import { certificationOf } from '../account/certifications'
import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { tell } from '../push/tell'
import { isWithdrawable, type LedgerEntry, modeOf, totalOf } from './ledger'
import { billsOf } from './sums'

export const FEE_RULE = { serviceRatio: 0.01, servicePerAmount: 200 }
const PROMOTION_TAX = 0.03
/** From this many fen on, the payee needs a passed identity card. */
const IDENTITY_LIMIT = 100_000
const TRANSFER_TIME = 30_000

const STATUSES = { running: 2, arrived: 2, refused: 3 }

export interface Withdrawal {
  code: string
  userId: string
  bank: string
  bills: LedgerEntry[]
  state: keyof typeof STATUSES
  result?: string
  createdTime: number
}

/** In the order in which they were made. */
export const withdrawals = piece((): Withdrawal[] => [])

const feesOn = (amount: number, mode: WithdrawMode) => ({
  serviceAmount: amount && Math.round(amount * FEE_RULE.serviceRatio) + FEE_RULE.servicePerAmount,
  taxAmount: mode === 'merchant' ? Math.round(amount * PROMOTION_TAX) : 0,
})

/** What the bank statement shows: the amount without fee and tax. */
const arrivedText = (bills: LedgerEntry[]) => {
  const packageAmount = totalOf(bills)
  return `已到账 ¥${fen2yuan(netAmount({ packageAmount, ...feesOn(packageAmount, modeOf(bills[0])) }))}`
}

export const showWithdrawal = ({
  code,
  bank,
  bills,
  state,
  result,
  createdTime,
}: Withdrawal): BilloutRecord => {
  const totalAmount = totalOf(bills)
  return {
    code,
    bank,
    totalAmount,
    totalAmountYuan: fen2yuan(totalAmount),
    status: STATUSES[state],
    statusName: { running: '处理中', arrived: arrivedText(bills), refused: '提现失败' }[state],
    result,
    createdTime,
  }
}

/** The bills that a sum has counted. One withdrawal may take them. */
interface Counted {
  userId: string
  mode: WithdrawMode
  time: string
  bills: LedgerEntry[]
  isUsed: boolean
}

const countedSums = piece((): Counted[] => [])

const findCounted = (world: World, userId: string, mode: WithdrawMode, time: string) =>
  countedSums(world).find(one => one.userId === userId && one.mode === mode && one.time === time)

const termsOf = (world: World, { userId, mode, bills, isUsed }: Counted) => {
  const packageAmount = !isUsed && bills.every(isWithdrawable) ? totalOf(bills) : 0
  return {
    packageAmount,
    ...feesOn(packageAmount, mode),
    idCardOk:
      packageAmount < IDENTITY_LIMIT || certificationOf(world, userId, 'idCard')?.status === CERT.passed,
  }
}

export const withdrawableSum = (
  world: World,
  userId: string,
  mode: WithdrawMode,
  time: string,
): BilloutSum => {
  const bills = billsOf(world, userId).filter(bill => isWithdrawable(bill) && modeOf(bill) === mode)
  const known = findCounted(world, userId, mode, time)
  const counted = known ?? { userId, mode, time, bills, isUsed: false }
  if (!known) countedSums(world).push(counted)
  return { totalAmount: totalOf(bills), ...termsOf(world, counted) }
}

const tellOutcome = (world: World, { userId, bills }: Withdrawal, outcome: string) =>
  tell(world, userId, 'type_withdraw', {}, { details: { yuan: fen2yuan(totalOf(bills)), outcome } })

interface Request {
  userId: string
  mode: WithdrawMode
  time: string
  bank: string
  /** An enterprise has proved its identity with its qualification. */
  toEnterprise?: boolean
}

export const withdraw = (world: World, { userId, mode, time, bank, toEnterprise }: Request): void => {
  const counted = findCounted(world, userId, mode, time)
  const terms = counted && termsOf(world, counted)
  if (!counted || !terms?.packageAmount) return refuse('可提现金额已变化，请返回刷新后重试', 'billout.stale')
  if (terms.packageAmount < MINIMUM_WITHDRAWAL) refuse('提现金额不可小于5元！')
  if (!toEnterprise && !terms.idCardOk) refuse('当前提现金额需要认证身份证', 'id_card_error')
  counted.isUsed = true
  const all = withdrawals(world)
  const { bills } = counted
  const made: Withdrawal = {
    code: `W${100_001 + all.length}`,
    userId,
    bank,
    bills,
    state: 'running',
    createdTime: world.now(),
  }
  all.push(made)
  for (const bill of bills) bill.status = settlementStatus.settling
  const arrive = () => {
    if (made.state !== 'running') return
    made.state = 'arrived'
    for (const bill of bills) bill.status = settlementStatus.settled
    tellOutcome(world, made, `扣费后${arrivedText(bills)}`)
  }
  world.after(TRANSFER_TIME, arrive, 'withdrawal')
}

export const withdrawalControls: Record<string, Control> = {
  /** {userId, code?, reason?}: refuses a withdrawal that is being processed, without `code` the newest. */
  withdrawal({ userId, code, reason = '银行退回，请核对银行卡信息' }, world) {
    const found = withdrawals(world).findLast(
      one => one.userId === userId && one.state === 'running' && (!code || one.code === code),
    )
    if (!found) return refuse(`${userId} has no withdrawal that is being processed`)
    Object.assign(found, { state: 'refused', result: reason })
    for (const bill of found.bills) bill.status = settlementStatus.withdrawable
    tellOutcome(world, found, `失败：${reason}。金额已退回，可以重新提现`)
  },
}
