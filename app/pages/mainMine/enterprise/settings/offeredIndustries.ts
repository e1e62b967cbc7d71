import type { Tag } from '../../../../core/types/basics'

/** The group that holds the current industry; without one, or on request, all but public affairs. */
export const offeredIndustries = (groups: Tag[], tagCode?: string, isShowTagCode = false): Tag[] => {
  if (!tagCode || isShowTagCode) return groups.filter(({ code }) => code !== 'official')
  return groups.filter(({ code, subs }) => code === tagCode || subs?.some(one => one.code === tagCode))
}
