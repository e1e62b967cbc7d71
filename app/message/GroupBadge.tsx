import { Tag } from '../component/text/Tag'
import { colors } from '../component/theme'

const GROUP_TYPES: Record<number, { name: string; color: string }> = {
  1: { name: '企业群', color: colors.main },
  2: { name: '代理群', color: colors.warning },
  3: { name: '合伙人群', color: colors.success },
}

/** A tag that says what kind of group this is. Persons have none. */
export function GroupBadge({ groupType, isOwn = false }: { groupType?: number; isOwn?: boolean }) {
  if (!groupType) return null
  const known = GROUP_TYPES[groupType]
  return known ? <Tag text={(isOwn ? '我的' : '') + known.name} color={known.color} /> : <Tag text="群聊" />
}
