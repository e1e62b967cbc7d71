import type { AuditedEnterprise } from '../../core/types/enterprise'
import type { RouteName } from '../../core/types/navigation'
import type { User } from '../../core/types/user'
import type { Workplace } from '../../core/types/workbench'
import type { BusinessRoute } from '../../switch/business/BusinessRouter'
import type { MainStoreData, ManagementSas, MineCounts, RadarData, UserAuth } from './calls'
import type { GridEntry } from './gridEntry'
import { type GroupName, type MerchantGroups, noGroups } from './merchantGroups'
import type { RedPoints } from './useRedPoints'

/** What the tab holds of the enterprise in view. */
export interface EnterpriseState {
  /** The enterprises in which the user works. */
  currentMerchants: MerchantGroups
  currentMerchant: Partial<Workplace>
  currentMerchantName: string
  currentMerchantCode: string
  userAuth: Partial<UserAuth>
  /** These three are undefined until they have been loaded. */
  radarData?: Partial<RadarData>
  managementSas?: Partial<ManagementSas & Pick<RadarData, 'sum_customerCount'>>
  mainStoreData?: Partial<MainStoreData>
}

export interface MineState extends EnterpriseState {
  /** The user's record, which says what his workbench offers. */
  merchantData: Partial<User>
  counts: Partial<MineCounts>
  /** The tab is drawn before somebody opens it. While shopping many never do, so it asks for nothing yet. */
  isAhead: boolean
  /** Neither the platform nor the cache has answered yet. */
  isLoading: boolean
  isRefreshing: boolean
  isSwitcherOpen: boolean
  /** The group that the switcher lists. */
  shownGroup: GroupName
}

export const noEnterprise = (): EnterpriseState => ({
  currentMerchants: noGroups(),
  currentMerchant: {},
  currentMerchantName: '',
  currentMerchantCode: '',
  userAuth: {},
  radarData: undefined,
  managementSas: undefined,
  mainStoreData: undefined,
})

export const nothingLoaded = (): MineState => ({
  ...noEnterprise(),
  merchantData: {},
  counts: {},
  isAhead: false,
  isLoading: true,
  isRefreshing: false,
  isSwitcherOpen: false,
  shownGroup: '高级管理',
})

export interface NavRequest {
  /** A route, or a function of the business router. */
  key: RouteName | BusinessRoute
  options?: object
  /** The tapped entry. */
  data?: GridEntry
}

export interface MineOperations {
  navigate: (request: NavRequest) => void
  refresh: () => void
  /** Opens the switcher on the group of the enterprise in view. */
  openSwitcher: () => void
  toggleSwitcher: () => void
  showGroup: (group: GroupName) => void
  chooseEnterprise: (merchant: Workplace) => void
}

/** What every section of the page reads. */
export interface MineData extends MineState, MineOperations {
  isBusiness: boolean
  /** Null when the session has just ended. */
  user: User | null
  /** The user's own enterprise. */
  merchantInfo: AuditedEnterprise | null
  /** Fen. */
  settlementSum: Record<string, number>
  redPoints: RedPoints
}

export interface SectionProps {
  data: MineData
}
