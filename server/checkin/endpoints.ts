import { merchantPayCalls } from '../../app/core/calls/merchantPay'
import { getMerchantTypeName } from '../../app/core/merchantTypeNames'
import type { FeeKind, FeeQuery, MerchantFeeInfo } from '../../app/core/types/fees'
import { answers, type Handler } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { enterprises, isLiving } from '../enterprises/enterprises'
import { closeFormer, settleArrived } from '../gateway/payOrders'
import { roomOwnedBy } from '../live/rooms'
import { iconPhoto } from '../pictures/address'
import { isVipStore } from '../trade/members'
import { openOrderOf, paidSum, stepInfoOf } from './feeOrders'
import { boughtServices, VIP_SYSTEM } from './membership'
import {
  functionsOf,
  GIFTS,
  hasContract,
  hasGifts,
  hasUnlimitedLive,
  LIVE_TIME,
  PACKAGES,
  typesAbove,
  YEAR_PRICES,
} from './offers'
import { feeSubjects, receiveTransfer } from './paying'
import { PICTURES } from './pictures'
import { paidEnterprise, quote } from './pricing'
import { dropOrder } from './unfinished'

const GROUPS = [
  { groupName: '企业商家', icon: 'convenience-store', types: ['merchant'] },
  { groupName: '品牌厂家', icon: 'crown', types: ['channel', 'channelPro', 'ultimate'] },
  { groupName: '个人创业', icon: 'identification-card', types: ['365store', '365'] },
]

const fee =
  (kind: FeeKind): Handler<FeeQuery, MerchantFeeInfo> =>
  (query, { world, user, pages }) => {
    const { info } = quote(world, user.id, kind, query)
    return { ...info, protocol: info.protocol && pages + info.protocol }
  }

const option = (merchantType: string) => ({ merchantType, title: getMerchantTypeName(merchantType) })

const cancel = (_: unknown, context: Context) => {
  const { world, user } = context
  closeFormer(world, user.id, feeSubjects(user.id))
  const order = openOrderOf(world, user.id) ?? refuse('没有待支付的订单')
  if (paidSum(order)) refuse('订单已部分支付，不能取消')
  dropOrder(world, order)
  context.message = '已取消支付'
  return null
}

export const merchantPayEndpoints = answers(merchantPayCalls, {
  merchantPayCheckInInfo: fee('checkin'),
  merchantRenewFeeInfo: fee('renew'),
  merchantUpgradeFeeInfo: fee('upgrade'),
  merchantServicesFeeInfo: fee('service'),
  merchantTypeBuyInfo: fee('merchantTypeBuy'),

  merchantPayCheckInList: (_, { origin, pages }) =>
    GROUPS.flatMap(({ groupName, icon, types }) =>
      types.map(merchantType => ({
        merchantType,
        groupName,
        groupIcon: iconPhoto(icon),
        imgItem: `${origin}${PICTURES}${merchantType}/item.png`,
        protocol: hasContract(merchantType) ? `${pages}/pages/checkin-contract.html` : undefined,
        online: 1,
        offline: Number(hasContract(merchantType)),
        url: `${pages}/pages/checkin-services.html?merchantType=${merchantType}`,
      })),
    ),

  merchantRenewFeeList(_, { world, user }) {
    const { merchantType } = paidEnterprise(world, user.id)
    return YEAR_PRICES[merchantType] ? [merchantType, ...typesAbove(merchantType)].map(option) : []
  },
  merchantUpgradeFeeList: (_, { world, user }) =>
    typesAbove(paidEnterprise(world, user.id).merchantType)
      .filter(type => type === 'channel' || type === 'ultimate')
      .map(option),

  /** Beside a fee with gifts they stand in the list, or whoever chooses packages there would lose his gifts. */
  merchantPayServiceList: ({ merchantType = '' }) =>
    hasGifts(merchantType) ? [...PACKAGES, ...GIFTS] : PACKAGES,
  /** Without an end, enterprises that have members have the member system, and brand shops their live time. */
  merchantHavePayServiceList({ merchantCode = '' }, { world }) {
    const shop = enterprises(world).get(merchantCode)
    if (!shop || !isLiving(shop)) return []
    const endless = (serviceCode: string, serviceName: string) => ({
      serviceCode,
      serviceName,
      timeSum: -1,
      timeRest: -1,
    })
    const isUnlimited = hasUnlimitedLive(shop.merchantType)
    const timeUsed = Math.floor((roomOwnedBy(world, shop.userId)?.liveDuration ?? 0) / 6) / 10
    const bought = boughtServices(world, merchantCode).filter(
      one => !isUnlimited || one.serviceCode !== LIVE_TIME.code,
    )
    const isGranted = isVipStore(world, merchantCode) && !bought.some(one => one.serviceCode === VIP_SYSTEM)
    return [
      ...bought,
      ...(isGranted ? [endless(VIP_SYSTEM, '会员系统')] : []),
      ...(isUnlimited ? [{ ...endless(LIVE_TIME.code, LIVE_TIME.name), timeUsed, timeUnit: '小时' }] : []),
    ]
  },
  merchantPayStepInfo(_, { world, user }) {
    settleArrived(world)
    return stepInfoOf(world, user.id)
  },
  merchantPayCancel: cancel,
  merchantPayOfflineCancel: cancel,
  biz_resident_function_page_filter: ({ index, limit, merchantType }) =>
    pageOf(functionsOf(merchantType), { pageIndex: index, pageLimit: limit }, one => one),
})

export const feeControls: Record<string, Control> = {
  transfer: ({ userId }, world) => receiveTransfer(world, openOrderOf(world, userId)),
}
