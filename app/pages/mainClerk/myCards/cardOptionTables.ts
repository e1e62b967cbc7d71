import type { CardFilter } from '../calls'

export const CARD_ORDERS = [
  { tagName: '综合排序', orderBy: 'attention' },
  { tagName: '最新排序', orderBy: 'time' },
  { tagName: '热门排序', orderBy: 'hot' },
]

const STYLES = [
  { typeName: '商务名片', value: 'business' },
  { typeName: '贺卡名片', value: 'festival' },
  { typeName: '视频名片', value: 'video' },
  { typeName: '海报名片', value: 'placard' },
]

const ROLES = [
  { typeName: '管理员', value: '2' },
  { typeName: '事业合伙人', value: '1' },
  { typeName: '共享合伙人', value: '0' },
]

const ENTERPRISE_TYPES = [
  { typeName: '企业商家', value: 'merchant' },
  { typeName: '品牌厂家', value: 'channel' },
  { typeName: '品牌旗舰', value: 'ultimate' },
  { typeName: '旗舰智控', value: 'branchStore' },
]

/** The groups of chips, each with the field of the query that it sets. */
export const SCREENINGS = [
  { field: 'styleType', title: '名片类型', options: STYLES },
  { field: 'role', title: '我的身份', options: ROLES },
  { field: 'level', title: '企业类型', options: ENTERPRISE_TYPES },
] as const

export const NO_SCREENING = { styleType: '', role: '', level: '' }

/** The names of the chosen chips, as the title of the third header. */
export const typeTitleOf = (filter: CardFilter): string =>
  SCREENINGS.flatMap(
    ({ field, options }) => options.find(one => one.value === filter[field])?.typeName ?? [],
  ).join('·') || '筛选'
