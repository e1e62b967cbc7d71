/** What the user is in an enterprise. */
export type MerchantMemberRole = 'merchant_owner' | 'clerk_owner' | 'clerk_manager' | 'clerk_normal'

/** An enterprise in which the user works. */
export interface Workplace {
  code: string
  name: string
  headimg: string
  merchantType: string
  /** A body of public affairs. */
  official: boolean
  role: MerchantMemberRole
  /** How many rights of the management the user was given there. */
  permission: number
  userId: string
}

type Flags<Names extends string> = Partial<Record<Names, boolean>>

export type StoreFunction =
  'live' | 'goods' | 'order' | 'product' | 'agent' | 'clerk' | 'file' | 'news' | 'info' | 'template'
export type HelpFunction = 'renew' | 'service' | 'search' | 'protocal' | 'ticket' | 'checkout'
export type SquareFunction = 'product' | 'staffing' | 'recommend'

/** What the platform lets the user see in the workbench. It comes with his own record. */
export interface WorkbenchGrants {
  official: boolean
  myIncome: boolean
  /** Empty without an enterprise. */
  myMerchant: Flags<StoreFunction> & { upgradeAble?: boolean }
  myHelp: Flags<HelpFunction>
  mySquare: Flags<SquareFunction>
  mySolution: boolean
  myBranchStore: boolean
  myPromoter: boolean
}
