import type { TeamMember } from '../types'

export const isAgent = (member?: TeamMember): boolean => member?.partner === 1

const isStar = (member?: TeamMember) => isAgent(member) && (member?.star === 1 || member?.start === 1)

export const roleName = (member: TeamMember): string =>
  isStar(member) ? '汀岚之星' : isAgent(member) ? '个人代理' : '推广员'

/** Whether a personal agent is confirmed; empty for everybody else. */
export const agentMark = (member: TeamMember): string => {
  if (!isAgent(member) || isStar(member)) return ''
  return member.settleAble ? '正式' : '临时'
}

export const detailTitle = (member?: TeamMember): string =>
  isStar(member) ? '汀岚之星详情' : isAgent(member) ? '代理人详情' : '推广员详情'
