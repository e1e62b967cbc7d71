import { BUSINESS_PARTNER, MANAGEMENT, SHARED_PARTNER } from '../core/types/card'

/** The enterprise's own rankings call its management 商家; a partner's pages call it 企业管理. */
export const roleName = (role: number | undefined, management: '商家' | '企业管理'): string => {
  if (role === SHARED_PARTNER) return '共享合伙人'
  return role === MANAGEMENT ? management : '事业合伙人'
}

/** For rankings that know only the two kinds of partner. */
export const partnerKind = (role?: number): string =>
  role === BUSINESS_PARTNER ? '事业合伙人' : '共享合伙人'
