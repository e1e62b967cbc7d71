import type { WorkbenchGrants, Workplace } from './workbench'

/** The credentials of a session. `digestKey` is its secret: kept in the vault, never sent, never logged. */
export interface Credentials {
  principal: string
  digestKey: string
  safety: string
}

/** An unfinished payment of the enterprise check-in; `status` 1 means done. */
export interface StepInfo {
  status: number
  stepType: 'stepOnlineOnce' | 'stepOnlineMore' | 'stepDeposit' | 'stepOfflineOnce'
  merchantType?: string
  /** The part of the fee that has been paid, in fen. */
  feePay?: number
}

/** The signed-in user, as the personal-info service answers. */
export interface User extends Partial<Omit<WorkbenchGrants, 'myMerchant'>> {
  id: string
  username: string
  nickname: string
  name?: string
  /** "male" or "female". */
  sex?: string
  /** YYYY-MM-DD. */
  birthday?: string
  age?: number
  /** Where the user lives: province and city, then the rest. */
  locationName?: string
  locationAddr?: string
  intro?: string
  headimg: string
  phone: string
  code: string
  /** The code with which the user was invited, once it is bound. */
  inviteCode?: string
  /** The user's own enterprise. */
  merchantCode?: string
  merchantType?: string
  merchantTypeStatus?: number
  /** -1 not paid, 0 cancelled, 1 in force, 2 in review, 3 expired, 4 refused. Without it the user can invite nobody. */
  status?: number | null
  /** 1: taken off the platform. */
  hidden?: number
  /** 1 for an enterprise that is paid. */
  merchant?: number
  /** 1 for a brand maker. */
  channel?: number
  /** 1 for a flagship. */
  ultimate?: number
  merchantTagCode?: string
  merchantPermissions?: number
  merchants?: Workplace[]
  stepInfo?: StepInfo
  myMerchant?: WorkbenchGrants['myMerchant']
  assetMark?: string
  /** Set while the user may buy the smart card. */
  myBuy365?: any
  promoter?: any
  /** Of a promoter: with it the user invites enterprises. */
  promoterCode?: string
  mainStoreCode?: string
}
