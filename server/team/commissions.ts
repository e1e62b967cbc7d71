import type { PlaySku, PlayType } from '../../app/core/types/goods'
import type { SettlementBatchNum } from '../../app/core/types/settlement'
import { OWNER, type StaffMember } from '../cards/staff'

const BUSINESS_PARTNER = 1

/** What one person earns on one sale, in fen. */
export interface Commission {
  userId: string
  batchNum: SettlementBatchNum
  amount: number
}

export interface SaleTerms {
  play: PlayType
  sku?: Pick<PlaySku, 'bonus' | 'managerBonus'>
  num: number
  buyerId: string
  /** Whose link led the buyer to the goods. */
  referrerId?: string
  /** The partner to whom the buyer is bound. */
  boundTo?: string
  staff: StaffMember[]
  /** The seller's part of the line. Commissions come out of it, and never exceed it. */
  limit: number
}

const memberOf = (staff: StaffMember[], id?: string | null) => staff.find(({ userId }) => userId === id)

/**
 * Who is credited with a sale: the partner who led the buyer to it, else the one to whom she is bound. The owner, whom
 * every purchase in his live room names, comes last.
 */
export const partnerOf = ({ staff, referrerId, boundTo }: SaleTerms): StaffMember | undefined => {
  const [referrer, bound] = [memberOf(staff, referrerId), memberOf(staff, boundTo)]
  return referrer?.role === OWNER ? (bound ?? referrer) : (referrer ?? bound)
}

export const commissionsOf = (terms: SaleTerms): Commission[] => {
  const { play, sku, num, buyerId, referrerId, staff } = terms
  const commissions: Commission[] = []
  let left = terms.limit
  const pay = (userId: string | undefined, batchNum: SettlementBatchNum, perPiece = 0) => {
    const amount = Math.min(left, perPiece * num)
    if (!userId || amount <= 0) return
    left -= amount
    commissions.push({ userId, batchNum, amount })
  }
  if (play === 'universalRebate' && referrerId !== buyerId)
    pay(referrerId, 'customer_order_bonus', sku?.bonus)
  const partner = partnerOf(terms)
  if (play === 'inreward' && partner) {
    const manager = [partner, memberOf(staff, partner.parentUserId)].find(
      one => one?.role === BUSINESS_PARTNER,
    )
    pay(partner.userId, 'customer_order_member_bonus', sku?.bonus)
    pay(manager?.userId, 'customer_order_manager_bonus', sku?.managerBonus)
  }
  return commissions
}
