import { listQuery, roleClass } from '../rules'
import type { IdentifierModel, MemberEntry, PageFrom } from '../types'

export interface MemberListParams {
  viewMoreDATA: {
    /** The title of the section that was followed; it chooses the kind of list. */
    title: string
    customertype?: number | string
    identifierModel?: IdentifierModel
    /** The member whose customers are listed. */
    userId?: string
    thePartner?: Partial<MemberEntry>
  }
  pageFrom?: PageFrom
}

/** Which call fills the member list, and with what; null where there is nothing to list. */
export const memberRequest = (
  { viewMoreDATA, pageFrom }: Partial<MemberListParams>,
  ownId: string | undefined,
  index: number,
) => {
  if (!viewMoreDATA || !ownId) return null
  const { title, identifierModel: viewer, userId, thePartner: partner } = viewMoreDATA
  const query = listQuery(viewer?.merchantCode, 20, 'amount', index)
  if (title === '代理商概况') return { call: 'getAgentList', query } as const
  if (title === '客户概况') {
    if (pageFrom === 2) return { call: 'getMerchantCustomerList', query } as const
    const merchantCode = (partner?.type === 'agent' && partner.slaveMerchant) || query.merchantCode
    return {
      call: 'getClerkCustomerList',
      query: { ...query, merchantCode, userId, orderValue: 'time' },
    } as const
  }
  if (title !== '合伙人概况' && title !== '旗下合伙人概况') return null
  if (pageFrom === 1 && partner?.userId && roleClass(partner.role) === 'business') {
    const under = { merchantCode: partner.merchantCode ?? '', parentUserId: partner.userId }
    return { call: 'getClerkList', query: { ...query, ...under, role: '0' } } as const
  }
  if (pageFrom !== 1 && roleClass(viewer?.role) === 'shared') return null
  const parentUserId = roleClass(viewer?.role) === 'business' ? ownId : undefined
  return { call: 'getClerkList', query: { ...query, role: 'all', parentUserId } } as const
}
