import { DAY } from '../../app/core/utils/dates'
import type { PromotionBill } from '../../app/promoter/types'
import { piece, type World } from '../core/world'
import { findEnterprise, shortNameOf } from '../enterprises/enterprises'
import { tell } from '../push/tell'
import { type Booking, book } from '../wallet/ledger'
import { obtainRewards } from './rewards'
import { ownersOf, promoters } from './store'

/** The check-ins of a year with which a promoter may become an agent, and an agent is confirmed. */
export const MIN_YEAR_COUNT = 3

/** Who gets what of an annual fee: its promoter, the person above him, and the one above that. */
export const LEVELS = [
  { percent: 20, batchNum: 'promoter_income', prefix: '' },
  { percent: 5, batchNum: 'promoter_owner_income', prefix: '一级团队' },
  { percent: 2, batchNum: 'promoter_owner_super_income', prefix: '二级团队' },
] as const

const KIND_NAMES = { checkin: '入驻', renew: '续费', upgrade: '升级' }

export interface PaidFee {
  promoterId: string
  merchantCode: string
  kind: keyof typeof KIND_NAMES
  /** Fen. */
  fee: number
}

export interface Share {
  userId: string
  /** The place in `LEVELS`. */
  level: number
  amount: number
}

export interface AnnualFee extends PaidFee {
  id: string
  time: number
  shares: Share[]
}

export interface BillRow extends PromotionBill {
  userId: string
  time: number
}

export const annualFees = piece((): AnnualFee[] => [])
export const billRows = piece((): BillRow[] => [])

export const sharesOf = (world: World, { promoterId, fee }: PaidFee): Share[] =>
  [promoterId, ...ownersOf(world, promoterId)]
    .slice(0, LEVELS.length)
    .map((userId, level) => ({ userId, level, amount: Math.floor((fee * LEVELS[level].percent) / 100) }))

/** "松间果园-一级团队入驻年费". */
const summaryOf = (world: World, { merchantCode, kind }: AnnualFee, level: number) =>
  `${shortNameOf(findEnterprise(world, merchantCode))}-${LEVELS[level].prefix}${KIND_NAMES[kind]}年费`

export const billRowOf = (world: World, fee: AnnualFee, { userId, level, amount }: Share): BillRow => ({
  userId,
  time: fee.time,
  id: `${fee.id}-${level}`,
  promoterIncome: amount,
  payTypeName: summaryOf(world, fee, level),
  type: 'year',
})

export const bookingOf = (world: World, fee: AnnualFee, { userId, level, amount }: Share): Booking => {
  const merchant = findEnterprise(world, fee.merchantCode)
  return {
    userId,
    amount,
    merchantCode: merchant.code,
    type: 'type_income',
    relationType: 'relation_type_merchant_pay',
    relationCode: fee.id,
    batchNum: LEVELS[level].batchNum,
    summary: summaryOf(world, fee, level),
    picture: merchant.headimg,
    tradingTime: fee.time,
  }
}

/**
 * The one way for an annual fee to reach promoters. Nobody earns on his own enterprise, and the share of somebody
 * who has lost the role lapses. An enterprise that pays nothing counts as brought in, and brings no money.
 */
export const creditAnnualFee = (world: World, paid: PaidFee): void => {
  const all = annualFees(world)
  const { userId: payerId } = findEnterprise(world, paid.merchantCode)
  const earns = (userId: string) => userId !== payerId && promoters(world).get(userId)?.isInForce
  const shares = sharesOf(world, paid).filter(one => one.amount && earns(one.userId))
  const fee = { ...paid, id: `Y${100_001 + all.length}`, time: world.now(), shares }
  for (const share of shares) {
    book(world, bookingOf(world, fee, share))
    billRows(world).push(billRowOf(world, fee, share))
  }
  all.push(fee)
  // The team's income is among the counters, for which a client asks without a payload.
  for (const { userId, level } of shares) if (level) tell(world, userId, 'msgTips', null)
  if (!earns(paid.promoterId)) return
  if (paid.kind === 'checkin' && paid.fee) obtainRewards(world, paid.promoterId)
  const { merchantCode, kind } = paid
  tell(world, paid.promoterId, 'promoterTips', {}, { details: { merchantCode, act: KIND_NAMES[kind] } })
}

/** What a person has got of the fees that pass a test. */
export const incomeOf = (
  world: World,
  userId: string,
  test: (share: Share, fee: AnnualFee) => boolean,
): number =>
  annualFees(world)
    .flatMap(fee => fee.shares.filter(share => share.userId === userId && test(share, fee)))
    .reduce((sum, { amount }) => sum + amount, 0)

export const teamIncomeOf = (world: World, userId: string): number =>
  incomeOf(world, userId, ({ level }) => level > 0)

/** A promoter's check-ins of the 365 days from `since` on, or else of the last ones. */
export const checkinsOfYear = (world: World, userId: string, since = world.now() - 365 * DAY): number =>
  annualFees(world).filter(
    ({ promoterId, kind, time }) =>
      promoterId === userId && kind === 'checkin' && time >= since && time <= since + 365 * DAY,
  ).length
