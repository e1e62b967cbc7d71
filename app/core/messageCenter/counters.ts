import type { MessageCounters } from '../types/counters'

type Key = keyof MessageCounters

/** Every counter of the message centre with its label. */
export const PersonalMsgTipsDataAnnotation: { key: Key; name: string }[] = [
  { key: 'clerkApplyCount', name: '名片申请数量' },
  { key: 'exchangeClerkApplyCount', name: '交换名片申请数量' },
  { key: 'msgSystemUnread', name: '系统消息未读' },
  { key: 'collectMsgCount', name: '雷达消息未读' },
  { key: 'msgPermissonUnread', name: '权限消息未读' },
  { key: 'groupApplyCount', name: '审核通知-申请人数量' },
  { key: 'orderRevenueBillCount', name: '我的收益未读' },
  { key: 'promotionRevenueBillCount', name: '推广员收益未读' },
  { key: 'offShelfEventCount', name: '自卖商品：已下架' },
  { key: 'publishedEventCount', name: '自卖商品：已发布' },
  { key: 'unpublishedEventCount', name: '自卖商品：未发布' },
  { key: 'selfSellingWaitingEventCount', name: '自卖商品：待审核' },
  { key: 'onShelfEventCount', name: '代理商品:售卖中' },
  { key: 'waitingReleaseEventCount', name: '代理商品:待发布' },
  { key: 'offShelfByAgentEventCount', name: '代理商品:已下架' },
  { key: 'waitingEventCount', name: '代理商品:待审核' },
  { key: 'publishedProductCount', name: '货源管理：已发布' },
  { key: 'unpublishedProductCount', name: '货源管理：未发布' },
  { key: 'offShelfProductCount', name: '货源管理：已下架' },
  { key: 'agentCount', name: '货源管理-代理申请数量' },
  { key: 'orderBusinessPayCount', name: '商家订单-待支付' },
  { key: 'orderBusinessDeliverCount', name: '商家订单-待发货' },
  { key: 'orderBusinessCancelCount', name: '商家订单-待核销' },
  { key: 'orderBusinessReceiveCount', name: '商家订单-待收货' },
  { key: 'orderBusinessAfterSaleCount', name: '商家订单-售后' },
  { key: 'merchantTypeStatus', name: '企业状态' },
  { key: 'merchantType', name: '企业类型' },
  { key: 'dataStatus', name: '企业资质状态' },
  { key: 'jobAdCount', name: '合伙人招聘广告数量' },
  { key: 'orderUserUnPayCount', name: '用户订单-待支付' },
  { key: 'orderUserUnUsedCount', name: '用户订单-待核销' },
  { key: 'orderUserUnExpressCount', name: '用户订单-待发货' },
  { key: 'orderUserUnTakeCount', name: '用户订单-待收货' },
  { key: 'orderUserAfterSaleCount', name: '用户订单-售后' },
]

export const noCounters = (): MessageCounters =>
  Object.fromEntries(
    PersonalMsgTipsDataAnnotation.map(({ key }) => [key, key === 'merchantType' ? '' : 0]),
  ) as unknown as MessageCounters

export const SELF_EVENTS: Key[] = [
  'offShelfEventCount',
  'publishedEventCount',
  'unpublishedEventCount',
  'selfSellingWaitingEventCount',
]
export const AGENT_EVENTS: Key[] = [
  'onShelfEventCount',
  'waitingReleaseEventCount',
  'offShelfByAgentEventCount',
  'waitingEventCount',
]
export const SOURCES: Key[] = ['publishedProductCount', 'unpublishedProductCount', 'offShelfProductCount']
export const STORE_ORDERS: Key[] = [
  'orderBusinessPayCount',
  'orderBusinessDeliverCount',
  'orderBusinessCancelCount',
  'orderBusinessReceiveCount',
  'orderBusinessAfterSaleCount',
]
export const USER_ORDERS: Key[] = [
  'orderUserUnPayCount',
  'orderUserUnUsedCount',
  'orderUserUnExpressCount',
  'orderUserUnTakeCount',
  'orderUserAfterSaleCount',
]
