import { newsTypeCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { NewsTypeRecord } from '../../core/types/news'

export const newsTypeApi = service(newsTypeCalls)

const MOST_TYPES = 30
export const LONGEST_NAME = 4

export type TypeTab = Pick<NewsTypeRecord, 'type' | 'typeName'>

export const ALL_TYPES: TypeTab = { type: 'all', typeName: '全部' }

/** The tab whose `type` is `key`; the first tab when there is none. */
export const selectedTab = <T extends TypeTab>(tabs: readonly T[], key?: string | null): T | undefined =>
  tabs.find(tab => tab.type === key) ?? tabs[0]

export const isCustomType = ({ sort }: NewsTypeRecord): boolean => sort === null || (sort ?? -1) >= 0

/** The `sort` of a new type: the largest one in use. Among types with the same `sort` the newest stands last. */
export const sortOfNewType = (types: NewsTypeRecord[]): number =>
  Math.max(0, ...types.map(({ sort }) => sort ?? 0))

/** Why a name cannot be given; empty when it can. */
export const nameRefusal = (typeName: string, types: NewsTypeRecord[], isNew: boolean): string => {
  if (!typeName) return '请填写分类名称'
  if (typeName.length > LONGEST_NAME) return `分类名称不能超过${LONGEST_NAME}个字`
  if (/\s/.test(typeName)) return '分类名称不能包含空格'
  if (isNew && types.filter(isCustomType).length >= MOST_TYPES) return `自定义类型个数不能大于${MOST_TYPES}个`
  return types.some(one => one.typeName === typeName) ? '分类名称重复' : ''
}
