/** States of an application to become a personal agent. */
export const agentStatus = { none: 0, approved: 1, underReview: 2, refused: 4 } as const

/** The user's own standing in the programme. */
export interface AgentPartnerStatus {
  /** One of `agentStatus`; -1 also means that no application is in force. */
  status: number
  /** Why the application was refused. */
  description?: string
  idCardFront?: string
  idCardBack?: string
  /** The promoter may apply to become a personal agent. */
  upgradeAble?: boolean
  /** The check-ins of a year against which a promoter is measured. */
  minYearCount?: number
  /** 0: the user is no promoter any more. */
  promoter?: number
}

/** Somebody in a promoter's team. */
export interface TeamMember {
  id?: string
  name?: string
  nickname?: string
  headimg?: string
  mobile?: string
  /** 1 for an agent. */
  partner?: number
  /** 1 for a star agent. Some records spell it `start`. */
  star?: number
  start?: number
  /** A personal agent is confirmed, not provisional. */
  settleAble?: boolean
  /** How many promoters stand directly under the person, and how many enterprises came through him. */
  promoters?: number
  merchants?: number
}

/** An enterprise that came through a promoter. */
export interface PromotedMerchant {
  code: string
  name?: string
  merchantType?: string
  tagName?: string
  checkInST: number
  checkInET: number
  /** Phone numbers joined by commas. */
  phone?: string
}

/**
 * Annual-fee income in fen, and check-ins. "User" is one person's part, "Lower" the first level of a team and
 * "LowerUnder" its second.
 */
export interface PromoterSummary {
  income?: { sum?: number; sumUserYear?: number; sumYearLower?: number; sumYearLowerUnder?: number }
  merchant?: { count?: number; countUserYear?: number; countYearLower?: number; countYearLowerUnder?: number }
}

export interface PromotionBill {
  id: string
  /** In fen. */
  promoterIncome: number
  payTypeName: string
  /** The period by which it was counted. */
  type?: 'month' | 'quarter' | 'year'
}

export interface CityOption {
  id: string
  name: string
}

export interface TagOption {
  code: string
  name: string
}

/** The partner that a look-up has found. */
export interface FoundPartner {
  nickname: string
  phone: string
  roleName: string
  promoterCode: string
}
