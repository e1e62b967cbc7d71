import type { GroupMember } from '../types/groups'

type Named = Pick<GroupMember, 'name' | 'nickname'>

const NAMES_IN_NOTICE = 20
const NAMES_IN_QUESTION = 4

export const displayName = ({ name, nickname }: Named): string => name || nickname || ''

/** The welcome for new members; null when none of the first ones has a name. */
export const joinNotice = (chosen: readonly Named[]): string | null => {
  const names = chosen.slice(0, NAMES_IN_NOTICE).flatMap(({ name }) => name || [])
  const rest = chosen.length > NAMES_IN_NOTICE ? `等${chosen.length}人` : ''
  return names.length ? `欢迎"${names.join('、')}${rest}"加入群聊` : null
}

export const removalQuestion = (chosen: readonly Named[]): string => {
  const names = chosen.slice(0, NAMES_IN_QUESTION).map(displayName).join('、')
  return `确定删除${names}${chosen.length > NAMES_IN_QUESTION ? '等' : ''}${chosen.length}位成员？`
}
