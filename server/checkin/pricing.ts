import { getMerchantTypeName } from '../../app/core/merchantTypeNames'
import type { Enterprise } from '../../app/core/types/enterprise'
import type { FeeKind, FeeLine, FeeQuery, MerchantFeeInfo, PayWay } from '../../app/core/types/fees'
import type { Received } from '../core/answers'
import { recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { papersOf } from '../enterprises/audit'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { promoterOf } from '../promoters/store'
import { mainStoreOf, tickets } from './codes'
import { isReplaceable, openOrderOf } from './feeOrders'
import {
  FREE_GIFTS,
  GIFT_GROUP,
  GIFTS,
  hasContract,
  hasGifts,
  hasUnlimitedLive,
  LIVE_TIME,
  PACKAGES,
  PUBLIC_FLOW,
  typeOnSale,
  typesAbove,
  yearPrice,
} from './offers'
import { LIFE } from './unfinished'

const DEPOSIT = 100_000

export interface Quote {
  info: MerchantFeeInfo & { list: FeeLine[] }
  /** Codes of the packages that the buyer gets, and of the tickets that take something off. */
  packages: string[]
  ticketCodes: string[]
  promoterId?: string
}

/** The user's enterprise, once its check-in is paid. */
export const paidEnterprise = (world: World, userId: string): Enterprise => {
  const own = enterpriseOwnedBy(world, userId)
  return own && own.status > 0 ? own : refuse('请先完成企业入驻', 'merchant.unknown')
}

/** The amounts in which a fee is paid, in their order. */
export const stepFees = (fee: number, way: PayWay): number[] => {
  const third = Math.round(fee * 0.3)
  if (way === 'stepOnlineMore') return [third, third, fee - 2 * third]
  return way === 'stepDeposit' ? [DEPOSIT, fee - DEPOSIT] : [fee]
}

/** The type that a fee is for, and its line, unless only packages are bought. */
const membership = (
  world: World,
  userId: string,
  kind: FeeKind,
  query: Received<FeeQuery>,
): [string, FeeLine?] => {
  const line = (type: string, word: string, fee = yearPrice(type), text = '/年'): [string, FeeLine] => [
    type,
    { name: getMerchantTypeName(type) + word, fee, feeRaw: yearPrice(type), text },
  ]
  if (kind === 'checkin') {
    const type = typeOnSale(query.merchantType || 'merchant')
    if (!mainStoreOf(world, query.ticketCode)) return line(type, '入驻')
    return type === 'merchant' ? line('branchStore', '入驻') : refuse('分店入驻券只能用于“企业”入驻')
  }
  const own = paidEnterprise(world, userId)
  if (kind === 'service') return [own.merchantType]
  if (kind === 'merchantTypeBuy') return line(typeOnSale(query.buyType || '365'), '')
  const type = query.merchantType || own.merchantType
  if (kind === 'renew' && type === own.merchantType) return line(type, '续费')
  if (!typesAbove(own.merchantType).includes(type)) refuse('不能升级到该企业类型')
  if (papersOf(world, own.code).nature === 0) refuse('个人企业不允许直接升级，请在企业信息中修改入驻类型')
  // Near its end the next year is bought too. The difference may be paid in full only after the year that it is for.
  if (kind === 'renew' || own.checkInET! < world.now() + LIFE) return line(type, '升级')
  return line(type, '升级差价', yearPrice(type) - yearPrice(own.merchantType), '')
}

/** Prices a fee, for its query and for its payment alike. */
export const quote = (world: World, userId: string, kind: FeeKind, query: Received<FeeQuery>): Quote => {
  const [type, base] = membership(world, userId, kind, query)
  const isMembership = kind !== 'service' && kind !== 'merchantTypeBuy'
  const promoterId = query.promoterCode ? promoterOf(world, query.promoterCode).userId : undefined
  if (promoterId === userId) refuse('不能填写自己的邀请码', 'promoter.own')
  const onOffer = isMembership && hasGifts(type) ? [...PACKAGES, GIFT_GROUP, ...GIFTS] : PACKAGES
  const sent = recordsIn<{ code: string; ticketCode: string }>(query.services)
  if (sent.some(({ code }) => !onOffer.some(one => one.code === code))) refuse('增值服务不存在')
  const sentAs = (code?: string) => sent.find(one => one.code === code)

  const list: FeeLine[] = []
  const ticketCodes: string[] = []
  const former = openOrderOf(world, userId)
  const charge = (line: FeeLine, sentCode: unknown) => {
    list.push(line)
    const code = typeof sentCode === 'string' ? sentCode.trim() : ''
    if (!code) return
    const ticket = tickets(world).get(code) ?? refuse('充值券不存在', 'ticket.unknown')
    const isFree = !ticket.orderCode || (former?.code === ticket.orderCode && isReplaceable(former))
    if (!isFree || ticketCodes.includes(code)) refuse('充值券已被使用', 'ticket.used')
    if (!line.fee) return
    ticketCodes.push(code)
    list.push({ name: `充值券 ${code}`, fee: -Math.min(ticket.amount, line.fee), text: '' })
  }

  // A ticket that came with a package is that package's, although the link names it for the fee too.
  const isPackageTicket = sent.some(one => one.ticketCode === query.ticketCode)
  if (base) charge(base, isPackageTicket ? '' : query.ticketCode)
  const tickedGifts = GIFTS.filter(one => sentAs(one.code))
  const filling = sentAs(GIFT_GROUP.code) ? GIFTS : []
  const freeGifts = [...new Set([...tickedGifts, ...filling])].slice(0, FREE_GIFTS)
  const chosen = onOffer.filter(
    one => one !== GIFT_GROUP && (sentAs(one.code) || sentAs(one.parent ?? '') || freeGifts.includes(one)),
  )
  for (const one of chosen) {
    const isGift = freeGifts.includes(one)
    const isCovered = Boolean(sentAs(one.parent ?? '')) || (one === LIVE_TIME && hasUnlimitedLive(type))
    // Without the live time, which is free here, the toolkit costs no more than the rest of it.
    const { fee: full, feep } = one.nodes && hasUnlimitedLive(type) ? PUBLIC_FLOW : one
    const price = promoterId ? feep! : full
    const text = isGift ? '（赠送）' : isCovered ? '（已包含）' : one.timeText!
    charge(
      { name: one.name, fee: isGift || isCovered ? 0 : price, feeRaw: one.fee, text },
      sentAs(one.code)?.ticketCode,
    )
  }

  const fee = list.reduce((sum, line) => sum + line.fee, 0)
  const isContracted = isMembership && hasContract(type)
  const otherWays = Number(isContracted && fee > DEPOSIT)
  const title = getMerchantTypeName(type)
  const info = {
    merchantType: type,
    type: kind === 'checkin' ? type : kind,
    title,
    fee,
    stepFee: stepFees(fee, 'stepOnlineMore')[0],
    depositFee: DEPOSIT,
    text: '',
    list,
    services: onOffer.map(one => ({ ...one, ticketCode: String(sentAs(one.code)?.ticketCode ?? '') })),
    protocol: isContracted ? '/pages/checkin-contract.html' : undefined,
    payDetail: { roleName: `${title}专享` },
    stepOnlineOnce: 1,
    stepOnlineMore: otherWays,
    stepOfflineOnce: otherWays,
    stepDeposit: otherWays,
  }
  return { info, packages: chosen.filter(one => !one.nodes).map(one => one.code), ticketCodes, promoterId }
}
