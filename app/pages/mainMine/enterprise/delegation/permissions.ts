import type { DelegatedEnterprise, Permission } from '../../../../core/calls/delegation'

/** The rights that the client knows, in the order of their function cards. */
export const merchantPermissionCode = {
  sources: 'biz:user:merchant:permission:product:manage',
  goods: 'biz:user:merchant:permission:event:manage',
  orders: 'biz:user:merchant:permission:customerorder:manage',
  cards: 'biz:user:merchant:permission:clerk:manage',
  news: 'biz:user:merchant:permission:news:manage',
} as const

export type Right = keyof typeof merchantPermissionCode

export const RIGHTS = Object.keys(merchantPermissionCode) as Right[]

export const granted = (records: Permission[]): Permission[] =>
  records.filter(({ status, permission }) => status === 1 && permission)

/** The known rights among the granted ones, in the order of the records. */
export const knownRights = (records: Permission[]): Right[] =>
  granted(records).flatMap(({ permission }) =>
    RIGHTS.filter(right => merchantPermissionCode[right] === permission),
  )

const REFUSALS: Record<number, string> = {
  2: '授权企业审核中！',
  3: '授权企业已过期！',
  4: '授权企业已被拒绝！',
  [-1]: '授权企业已注销！',
}
const NOTICES: Record<number, string> = { 3: '授权企业已过期', [-1]: '授权企业已注销' }

/** What an enterprise's card says of its state, and why a tap does not open it. Both may be empty. */
export const delegatedState = ({ status, hidden }: Pick<DelegatedEnterprise, 'status' | 'hidden'>) => {
  const isTakenDown = hidden === 1
  const otherwise = isTakenDown ? '授权企业被下架！' : status === 1 ? '' : '授权企业已失效！'
  return {
    notice: NOTICES[status] ?? (isTakenDown ? '授权企业被下架' : ''),
    refusal: REFUSALS[status] ?? otherwise,
  }
}
