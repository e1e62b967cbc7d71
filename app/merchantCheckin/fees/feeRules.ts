import { getPayStepEndTime } from '../../core/checkinConstants'
import type {
  FeeQuery,
  FeeStep,
  MerchantFeeInfo,
  MerchantServiceItem,
  PayStepInfo,
  PayWay,
  PayWayFlags,
} from '../../core/types/fees'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'

type Service = MerchantServiceItem

export const ticked = (services: Service[]): Service[] => services.filter(one => one.isSelect)
export const allTicked = (services: Service[] = []): Service[] =>
  services.map(one => ({ ...one, isSelect: true }))
const has = (services: { code: string }[], code: string) => services.some(one => one.code === code)

/** The `services` parameter of fee queries and payments; none while nothing is ticked. */
export const servicesText = (services: Service[]): string | undefined => {
  const sent = ticked(services).map(({ code, ticketCode }) => ({ code, ticketCode: ticketCode || undefined }))
  return sent.length ? JSON.stringify(sent) : undefined
}

/** A text that is the same for two queries of the same order, in whatever sequence their services stand. */
export const orderKey = ({ services, ...codes }: FeeQuery): string =>
  JSON.stringify([
    codes,
    services &&
      JSON.parse(services)
        .map((one: object) => JSON.stringify(one))
        .sort(),
  ])

/** Gives each service the ticket that the same service has in `holders`. */
export const withTickets = (services: Service[], holders: Service[]): Service[] =>
  services.map(one => ({
    ...one,
    ticketCode: holders.find(held => held.code === one.code)?.ticketCode ?? one.ticketCode,
  }))

export interface CouponParams {
  ticketCode?: string
  increaseServiceCode?: string
  increaseServiceName?: string
}

/** The package that a coupon brings along. */
export const couponPackages = ({
  increaseServiceCode: code,
  increaseServiceName: name,
  ticketCode,
}: CouponParams): Service[] => (code && name ? [{ code, name, ticketCode }] : [])

/** Ticks the packages with these codes, and the packages that they contain. */
export const presetTicks = (packages: Service[], codes: string[] = []): Service[] => {
  const contained = packages.flatMap(one => (codes.includes(one.code) && one.nodes) || [])
  return packages.map(one => ({ ...one, isSelect: codes.includes(one.code) || has(contained, one.code) }))
}

/** Flips one tick. A parent ticks its children, and is ticked itself only while they all are. */
export const togglePackage = (packages: Service[], code: string): Service[] => {
  const { isSelect, parent } = packages.find(one => one.code === code)!
  const next = packages.map(one =>
    one.code === code || (!isSelect && !parent && one.parent === code)
      ? { ...one, isSelect: !isSelect }
      : one,
  )
  const isWhole = next.every(one => one.parent !== parent || one.isSelect)
  return next.map(one => (one.code === parent ? { ...one, isSelect: isWhole } : one))
}

export const giftGroups = (fee: Pick<MerchantFeeInfo, 'services'> | null): Service[] =>
  fee?.services?.filter(({ optional }) => optional?.size && optional.list) ?? []

/** Whether enough gifts of each group are ticked. The check-in skips a group without entries; a renewal fails on it. */
export const areGiftsComplete = (groups: Service[], services: Service[], skipsEmpty: boolean): boolean =>
  groups.every(({ code, optional }) => {
    const { size, list } = optional!
    const chosen = ticked(services)
    return (
      (skipsEmpty && !list.length) ||
      has(chosen, code) ||
      list.filter(one => has(chosen, one.code)).length >= size
    )
  })

/** The services on the list after the choice of gifts, in the sequence of `offered`. Those on the list before stay there. */
export const withGifts = (offered: Service[], services: Service[], chosen: Service[]): Service[] =>
  offered.flatMap(one => {
    const present = services.find(({ code }) => code === one.code)
    return has(chosen, one.code) ? { ...(present ?? one), isSelect: true } : (present ?? [])
  })

export const PAY_WAYS: Record<PayWay, string> = {
  stepOnlineOnce: '单次缴纳',
  stepOnlineMore: '分次缴纳',
  stepOfflineOnce: '对公转账',
  stepDeposit: '优先定金',
}

export const offeredWays = ({ stepOnlineOnce = 1, ...others }: PayWayFlags): PayWay[] =>
  (Object.keys(PAY_WAYS) as PayWay[]).filter(way => ({ stepOnlineOnce, ...others })[way] === 1)

/** The chosen pay way while it is offered, otherwise the first one on offer. */
export const currentWay = (flags: PayWayFlags, chosen?: PayWay): PayWay | undefined => {
  const ways = offeredWays(flags)
  return ways.find(way => way === chosen) ?? ways[0]
}

export const isTransfer = (way?: PayWay) => way === 'stepOfflineOnce' || way === 'stepDeposit'

/** The first amount to pay, in fen. */
export const priceOf = (fee: MerchantFeeInfo, way?: PayWay): number => {
  if (way === 'stepDeposit') return fee.depositFee ?? fee.stepFee
  return way === 'stepOnlineMore' ? fee.stepFee : fee.fee
}

export const yuan = (fen = 0): string => `${fen < 0 ? '-' : ''}¥${fen2yuan(Math.abs(fen))}`

/** An amount with the period or unit for which it is paid. */
export const priceText = ({ fee, text }: { fee?: number; text?: string | null }): string =>
  yuan(fee) + (text ?? '')

const UNITS = [
  [86_400_000, '天'],
  [3_600_000, '小时'],
  [60_000, '分钟'],
] as const

/** The time left until an end; a begun unit counts whole. */
export const computeTimeDiff = (end: number, now = Date.now()): string => {
  if (end < now) return '已过期'
  const unit = UNITS.find(([length]) => end - now >= length)
  return unit ? Math.ceil((end - now) / unit[0]) + unit[1] : '即将到期'
}

/** Until when an open order can be paid, and what happens then. */
export const deadlineText = ({ createdTime, feePay }: Pick<PayStepInfo, 'createdTime' | 'feePay'>): string =>
  `请在${format(getPayStepEndTime(createdTime), 'MM月DD日 HH:mm')}前付清，逾期订单取消${feePay ? '并退款' : ''}`

/** How a step of a payment in parts is drawn; null for a step that is not. */
export const stepState = ({ status, step }: Pick<FeeStep, 'status' | 'step'>, stepIndex: number) => {
  if (status === 1) return 'completed'
  if (status !== -1 || step < stepIndex) return null
  return step === stepIndex ? 'current' : 'waiting'
}
