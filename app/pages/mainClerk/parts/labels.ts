import { exchangeState } from '../calls'

const ROLES = ['共享合伙人', '事业合伙人', '企业管理']

export const roleLabel = (role?: number | null): string => ROLES[role ?? 0] ?? '合伙人'

export const NOT_APPROVED = '您还未通过审核，无法进入'

const EXCHANGES: Record<number, { badge: string; line: string; isBlue: boolean }> = {
  [exchangeState.collected]: { badge: '已收藏', line: '已收藏对方名片，赶紧交换名片吧', isBlue: true },
  [exchangeState.applied]: { badge: '已申请', line: '已收藏', isBlue: true },
  [exchangeState.mutual]: { badge: '已互相收藏', line: '已相互收藏，赶紧聊天吧', isBlue: false },
  [exchangeState.expired]: { badge: '已收藏', line: '申请交换时间已过期', isBlue: false },
}

/** What a row of the address book says of its exchange; null for no known state. */
export const exchangeTexts = (status?: number) => EXCHANGES[status ?? 0] ?? null
