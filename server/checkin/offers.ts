import type { EnterpriseType } from '../../app/core/types/enterprise'
import type { MerchantServiceItem, TypeFunction } from '../../app/core/types/fees'
import { DAY } from '../../app/core/utils/dates'
import { entryOf } from '../core/received'
import { refuse } from '../core/refusal'
import { iconPhoto } from '../pictures/address'

export const YEAR = 365 * DAY

/** The price of a year, in fen. */
export const YEAR_PRICES: Partial<Record<EnterpriseType, number>> = {
  '365': 36_500,
  '365store': 98_000,
  merchant: 298_000,
  channel: 980_000,
  channelPro: 1_280_000,
  ultimate: 1_980_000,
  official: 0,
  mainStore: 2_980_000,
  branchStore: 298_000,
}

/** Chains renew, but nobody checks in or upgrades to one by himself. */
const isChain = (type: string) => type === 'mainStore' || type === 'branchStore'

export const yearPrice = (type?: string): number =>
  entryOf(YEAR_PRICES, type) ?? refuse('该企业类型暂不支持在线缴费')

/** The type, if one can check in as such. */
export const typeOnSale = (type: string): string =>
  isChain(type) ? refuse('该企业类型暂不支持在线缴费') : type

export const hasContract = (type: string) => (entryOf(YEAR_PRICES, type) ?? 0) >= YEAR_PRICES.merchant!
export const hasGifts = (type: string) => (entryOf(YEAR_PRICES, type) ?? 0) >= YEAR_PRICES.channel!
/** Brand shops broadcast for as long as they like. */
export const hasUnlimitedLive = (type: string) => hasGifts(type)

/** The types that cost more than this one, the cheapest first. */
export const typesAbove = (type: string): string[] => {
  const price = entryOf(YEAR_PRICES, type)
  if (!price || isChain(type)) return []
  return Object.keys(YEAR_PRICES).filter(other => !isChain(other) && yearPrice(other) > price)
}

export interface Package extends MerchantServiceItem {
  fee: number
  /** A package with hours is counted; the others run for a year. */
  hours?: number
}

const offer = (
  code: string,
  name: string,
  yuan: number,
  description: string,
  more?: Partial<Package>,
): Package => ({
  code,
  name,
  fee: yuan * 100,
  feep: yuan * 80,
  timeText: more?.hours ? `/${more.hours}小时` : '/年',
  description,
  ...more,
})

const BUNDLE = 'merchant.marketing.bundle'
export const LIVE_TIME = offer(
  'merchant.live.time',
  '直播时长',
  300,
  '100 小时直播时长，按实际开播时间扣减，用完为止。',
  {
    hours: 100,
    parent: BUNDLE,
  },
)
export const LIVE_RECORDING = offer('merchant.live.record', '直播录播', 200, '录下直播，随时在直播间重播。')
export const PUBLIC_FLOW = offer(
  'merchant.public.flow',
  '公域流量功能',
  600,
  '商品和动态进入首页与广场，让附近的人看到您。',
  {
    parent: BUNDLE,
  },
)

export const PACKAGES: Package[] = [
  offer(BUNDLE, '营销工具包', 800, '包含直播时长和公域流量功能，比单独购买更划算。', {
    nodes: [{ code: LIVE_TIME.code }, { code: PUBLIC_FLOW.code }],
  }),
  LIVE_TIME,
  PUBLIC_FLOW,
  offer('merchant.vip.system', '会员系统', 500, '会员卡、预充值、积分和签到，把顾客留下来。'),
  LIVE_RECORDING,
]

export const GIFTS: Package[] = [
  offer('merchant.gift.poster', '海报模板', 100, '节日和活动海报模板。'),
  offer('merchant.gift.storage', '资料库扩容', 100, '更大的资料库空间。'),
  offer('merchant.gift.training', '运营培训', 100, '每月一次的线上运营课程。'),
]
export const FREE_GIFTS = 2

/** Ticking the group itself takes its first gifts. */
export const GIFT_GROUP: Package = {
  code: 'merchant.gift',
  name: '入驻赠送服务',
  fee: 0,
  optional: {
    size: FREE_GIFTS,
    list: GIFTS.map(({ code, name }) => ({ code, name })),
    description: '以下服务可免费任选两项，多选按标价收费',
  },
}

/** Functions by area: from which price of a year they come, icon, title and entries. */
const AREAS: [from: number, icon: string, title: string, entries: string[]][] = [
  [0, 'identification-card', '智能名片', ['名片分享', '访客雷达', '名片海报']],
  [98_000, 'convenience-store', '线上店铺', ['商品发布', '订单管理', '券码核销', '企业动态']],
  [298_000, 'video-camera', '直播带货', ['直播间', '短视频']],
  [298_000, 'handshake', '合伙人团队', ['招募合伙人', '佣金结算', '企业群聊']],
  [980_000, 'package', '货源供应', ['货源广场', '代理管理']],
  [1_280_000, 'bar-chart', '经营分析', ['客户画像', '业绩报表']],
  [1_980_000, 'crown', '旗舰展示', ['首页排名', '首页广告', '旗舰标识']],
]

export const areasOf = (type?: string) =>
  AREAS.filter(([from]) => from <= (entryOf(YEAR_PRICES, type) ?? Infinity))

/** The most exclusive first. */
export const functionsOf = (type?: string): TypeFunction[] =>
  areasOf(type)
    .toReversed()
    .map(([, icon, title, entries], place) => ({
      icon: iconPhoto(icon),
      title,
      countCate: entries.length,
      isNew: place ? 0 : 1,
    }))
