import { BUSINESS, SHOPPING } from '../../core/config'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { RouteName } from '../../core/types/navigation'
import type { User } from '../../core/types/user'

/** Which functions suit a screen. */
export const quickFunctionKeys = {
  DYNAMIC: 'dynamic',
  PRODUCT_MANAGE: 'product_manage',
  ORDER_MERCHANT: 'order_merchant',
  ORDER_PERSONAL: 'order_personal',
  CHECKIN: 'checkin',
  RENEW: 'renew',
  ADD_SERVICES: 'add_services',
  MERCHANT_LIST: 'merchant_list',
  SOURCE_SQUARE: 'source_square',
  FILE_LIBRARY: 'file_library',
  STUDY: 'study',
  MERCHANT_SEARCH: 'merchant_search',
  MERCHANT_RECRUIT: 'merchant_recruit',
} as const

export type QuickKey = (typeof quickFunctionKeys)[keyof typeof quickFunctionKeys]

export type QuickIcon =
  | 'goods'
  | 'publish'
  | 'order'
  | 'service'
  | 'search'
  | 'study'
  | 'recruit'
  | 'files'
  | 'sources'
  | 'renew'
  | 'home'

export interface QuickFunction {
  text: string
  name: RouteName
  params?: object
  icon: QuickIcon
}

/** What decides whether a function shows. */
interface Situation {
  hasUser: boolean
  hasEnterprise: boolean
  isBusiness: boolean
  isPublic: boolean
  merchantType?: string
}

type Row = QuickFunction & { when?: (s: Situation) => boolean }

const inBusiness = (s: Situation) => s.hasEnterprise && s.isBusiness
const inOwnBusiness = (s: Situation) => inBusiness(s) && !s.isPublic
const hasOwnEnterprise = (s: Situation) => s.hasEnterprise && !s.isPublic

const search: Row = { text: '企业搜索', name: 'MerchantRecommendSearch', icon: 'search' }
const recruit: Row = {
  text: '企业招聘',
  name: 'HomeMerchantNewsPage',
  params: { type: 'recruit' },
  icon: 'recruit',
}
const files: Row = { text: '资料库', name: 'FolderIndex', icon: 'files' }
const sources: Row = { text: '货源广场', name: 'GroupCommanderSourcePlaza', icon: 'sources' }
const services: Row = { text: '增值服务', name: 'MerchantAddServices', icon: 'service', when: inOwnBusiness }

const TABLE: Partial<Record<QuickKey, Row[]>> = {
  dynamic: [
    {
      text: '商品管理',
      name: 'PageSelfGoods',
      params: { showTitle: true },
      icon: 'goods',
      when: s => inOwnBusiness(s) && s.merchantType === '365',
    },
    {
      text: '商品管理',
      name: 'GroupGoodsManagement',
      icon: 'goods',
      when: s => inOwnBusiness(s) && s.merchantType !== '365',
    },
  ],
  product_manage: [{ text: '发布动态', name: 'MerchantNewsAdd', icon: 'publish', when: inBusiness }],
  order_merchant: [{ text: '个人订单', name: 'CustomerOrderManager', icon: 'order', when: s => s.hasUser }],
  order_personal: [{ text: '商家订单', name: 'MerchantOrderManager', icon: 'order', when: inOwnBusiness }],
  renew: [services, search],
  add_services: [search],
  merchant_list: [{ text: '学习园地', name: 'MineLearningGarden', icon: 'study' }],
  source_square: [
    { ...recruit, when: hasOwnEnterprise },
    { ...files, when: hasOwnEnterprise },
  ],
  file_library: [recruit, { ...sources, when: hasOwnEnterprise }],
  study: [{ text: '企业标杆', name: 'RecommendMerchant', icon: 'study' }],
  merchant_search: [
    services,
    { text: '企业续费', name: 'MerchantRenew', icon: 'renew', when: inOwnBusiness },
  ],
  merchant_recruit: [
    { ...sources, when: inOwnBusiness },
    { ...files, when: inBusiness },
  ],
}

const situation = (): Situation => {
  const { UserInfoReducer: user, MerchantInfoReducer: enterprise } = configureStore().getState()
  return {
    hasUser: Boolean(user),
    hasEnterprise: Boolean(user?.merchantCode),
    isBusiness: d.switchMode === BUSINESS,
    isPublic: enterprise?.official === 1,
    merchantType: enterprise?.merchantType,
  }
}

export const quickFunctionNav = {
  /** The functions for a screen, as the user, the mode and the enterprise stand now. */
  getRouterArray(key?: QuickKey): QuickFunction[] {
    const now = situation()
    const rows = (key && TABLE[key]) ?? []
    const last: QuickFunction = { text: now.isBusiness ? '名片' : '首页', name: 'Main', icon: 'home' }
    return [...rows.filter(({ when }) => !when || when(now)), last]
  },
  /** -1 without an enterprise, else 1 in business and 0 in shopping. */
  getMode: (user?: User | null, mode?: string | null): -1 | 0 | 1 => {
    if (!user?.merchants?.length) return -1
    return mode === BUSINESS ? 1 : 0
  },
  getModeName: (index: number): string => (index === 0 ? BUSINESS : SHOPPING),
}
