/** The texts of a message's row, and the screen that it opens. */

import { type Fields, readPayload } from '../../core/messageCenter/payload'
import { messageTarget, statisticsOf } from '../../core/routing/messageTargets'
import type { MessageCenterRecord } from '../../core/types/messages'
import type { RouteTarget } from '../../core/types/navigation'
import { daysBetween, format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { getTypeCodeType } from '../../core/utils/productLabels'

type Times = Pick<MessageCenterRecord, 'createdTime' | 'modifiedTime'>

const timeText =
  (word: (time: number, days: number) => string) =>
  ({ modifiedTime, createdTime }: Times, now = Date.now()): string => {
    const time = modifiedTime || createdTime
    const days = time ? daysBetween(time, now) : -1
    return time && days >= 0 ? word(time, days) : ''
  }

export const messageTime = timeText((time, days) => {
  if (days < 2) return days ? '昨天' : format(time, 'HH:mm')
  return days < 365 ? `${days}天前` : format(time, 'YYYY-MM-DD')
})

export const visitTime = timeText((time, days) =>
  format(time, ['今天HH:mm', '昨天HH:mm'][days] ?? 'YYYY-MM-DD HH:mm'),
)

/** The price range in yuan without the sign, or empty. */
export const priceText = ({ minPrice, maxPrice }: Fields): string =>
  [...new Set([minPrice, maxPrice].map(Number).filter(Boolean))].map(fen => fen2yuan(fen)).join(' - ')

export const trackingLine = ({ typeCode, trackingNumber, trackingNumberExist }: Fields): string => {
  if (!trackingNumber) return ''
  if (typeCode === 'virtual') return `串码：${trackingNumber}`
  const isShipped = getTypeCodeType(typeCode) === 'EntityProduct' && trackingNumberExist
  return isShipped && trackingNumber !== 'self_sell' ? `快递单号：${trackingNumber}` : ''
}

export type Body =
  | 'text'
  | 'longText'
  | 'clerkPass'
  | 'merchantInPass'
  | 'goods'
  | 'agency'
  | 'goodsEvent'
  | 'coupon'
  | 'branchCoupon'
  | 'order'
  | 'giftReceive'
  | 'giftPay'
  | 'visitor'

export const bodyOf = ({ msgType, type }: MessageCenterRecord, payload: Fields | null): Body | null => {
  switch (msgType) {
    case 'msg.type.clerk':
      return type === 'clerkApplyAgree' ? 'clerkPass' : 'text'
    case 'msg.type.checkin':
      return payload && (type === 'merchantCheckIn' ? 'merchantInPass' : 'text')
    case 'msg.type.product':
      return payload && 'goods'
    case 'msg.type.productagent':
      return payload && 'agency'
    case 'msg.type.event':
      return payload && (type === 'eventTicket' ? 'coupon' : 'goodsEvent')
    case 'msg.type.order':
      return payload && 'order'
    case 'msg.type.gift':
      return payload && (type === 'giftReceive' || type === 'giftPay' ? type : 'text')
    case 'msg.type.collect':
      return 'visitor'
    case 'msg.type.news':
      return 'longText'
    case 'msg.type.merchant':
      return type === 'branchStoreTicket' && payload?.code ? 'branchCoupon' : 'text'
    default:
      return msgType ? 'text' : null
  }
}

interface Lead {
  /** The types of messages that open a screen, separated by spaces. By default all of the category do. */
  types?: string
  when?: (payload: Fields | null, isSignedIn: boolean) => unknown
  /** The screen that opens if the payload names no particular thing. */
  otherwise?: RouteTarget
}

const GOODS: RouteTarget = ['GroupGoodsManagement']

const agency: Lead = {
  types: 'newProductAgent productAgentAccepted',
  when: (payload, isSignedIn) => payload && isSignedIn,
  otherwise: GOODS,
}

const LEADS = new Map<string | undefined, Lead[]>(
  Object.entries<Lead[]>({
    'msg.type.clerk': [{ types: 'clerkApplyAgree clerkApply', otherwise: ['ManagedMerchantSelect'] }],
    'msg.type.checkin': [
      {
        types: `merchantCheckIn merchantPay merchantDisagree merchantCheckInAgree merchantCheckInApply
          merchantPayRenew merchantPayUpgrade`,
      },
    ],
    'msg.type.other': [
      {
        types: `partnerAgree partnerDisagree promoterAgree promoterDisagree certificationCheckPass
          certificationCheckRefuse protocolSignReload videoAgree videoDisAgree`,
      },
    ],
    'msg.type.product': [
      {
        types:
          'selfToAgentProduct newProduct closeProduct disableProduct updateProductInfo updateProductPrice',
        when: payload => payload,
        otherwise: GOODS,
      },
      agency,
    ],
    'msg.type.productagent': [agency],
    'msg.type.event': [
      { types: 'eventTicket' },
      {
        types: 'newEvent updateEventPrice',
        when: payload =>
          payload?.code && ['original', 'universalRebate', 'inreward'].includes(payload.typeCode ?? ''),
      },
    ],
    'msg.type.order': [
      {
        types: 'pay submit_tracking_num finish sign aftersale',
        when: payload => payload?.orderCode && ['customer', 'store'].includes(payload.role ?? ''),
      },
    ],
    'msg.type.collect': [{ otherwise: ['RadarMessageList'] }],
    'msg.type.news': [{}],
    'msg.type.merchant': [{ types: 'merchantChangeAuditAgree merchantChangeAuditDisagree' }],
  }),
)

/** The statistics of the visitor in a visitor message. */
export const visitorTarget = (visit: Fields | null): RouteTarget | null =>
  visit && ['Statistics', { ...statisticsOf(visit), userType: visit.userType }]

/**
 * The screen that a tap on the row opens, or null for a row without an arrow. That of a coupon depends on the
 * user.
 */
export const rowTarget = (
  record: MessageCenterRecord,
  isSignedIn: boolean,
): RouteTarget | 'coupon' | null => {
  const { msgType, type = '', json } = record
  const payload = readPayload(json)
  const lead = LEADS.get(msgType)?.find(({ types }) => !types || types.split(/\s+/).includes(type))
  if (!lead || (lead.when && !lead.when(payload, isSignedIn))) return null
  if (msgType === 'msg.type.event' && type === 'eventTicket') return 'coupon'
  const target =
    msgType === 'msg.type.collect'
      ? visitorTarget(readPayload(json, 'data'))
      : messageTarget(msgType === 'msg.type.news' ? 'release_news' : type, payload)
  return target ?? lead.otherwise ?? null
}

/** The screen of what a visitor has looked at. */
export const viewedTarget = (type: string | undefined, visit: Fields | null): RouteTarget | null => {
  const { eventCode, merchantCode, clerkId, newsId } = visit ?? {}
  if (type === 'view_product' && eventCode) return ['MerchantProduct', { eventCode }]
  if (type === 'view_clerk' && clerkId) return ['WorkCard', { id: clerkId, merchantCode }]
  if (type === 'view_news' && newsId) return ['MerchantNewsDetail', { newsId }]
  const isHome = type === 'view_merchant' || type === 'view_live'
  return isHome && merchantCode ? ['GuideRealEstate', { code: merchantCode }] : null
}
