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
  [field: string]: any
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
  birthday?: string | null
  intro?: string
  headimg: string
  phone: string
  code: string
  merchantCode?: string
  merchantType?: string
  merchantTypeStatus?: number
  merchantTagCode?: string
  merchantPermissions?: number
  merchants?: Workplace[]
  stepInfo?: StepInfo | null
  myMerchant?: WorkbenchGrants['myMerchant'] | null
  assetMark?: string
  /** Set while the user may buy the smart card. */
  myBuy365?: any
  promoter?: any
  mainStoreCode?: string
  [field: string]: any
}
