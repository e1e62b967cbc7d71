import { Model } from '../../core/hooks/Model'
import { pagedCache } from '../../core/pagedCache'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import type { Workplace } from '../../core/types/workbench'
import { startOfDay } from '../../core/utils/dates'
import { mainMineApi } from './mainMineApi'
import { type GroupName, groupMerchants } from './merchantGroups'
import { type EnterpriseState, type MineState, noEnterprise, nothingLoaded } from './mineData'

const CACHE = '工作台'

/** What "我的" and the workbench show: the user's enterprises, the one in view, and its figures. */
export class Workbench extends Model<MineState> {
  private owner = d.user?.id

  constructor() {
    super(nothingLoaded())
  }

  /** The tab stays mounted after a logout. The next user must not see the enterprises of the one before. */
  meetUser = (): void => {
    if (d.user?.id === this.owner) return
    this.owner = d.user?.id
    this.set(nothingLoaded())
  }

  initLoadFilterAndAuth = (): void => {
    this.apiGetAuth()
    this.apiGetCounts()
  }

  onRefresh = async (): Promise<void> => {
    this.set({ isRefreshing: true })
    const { success } = await mainMineApi.getProfile()
    // A success was told by `getUserWorkSuccess`, which loads the rest.
    if (!success) this.initLoadFilterAndAuth()
  }

  apiGetCounts = async (): Promise<void> => {
    if (!d.user) return
    const session = sessionNumber()
    const { success, data } = await mainMineApi.mineCounts()
    if (success && isCurrent(session)) this.set({ counts: data })
  }

  /** Loads what the workbench offers, and the enterprise to begin with. */
  private apiGetAuth = async () => {
    const session = sessionNumber()
    try {
      await this.loadEnterprises(session)
    } catch {
      await this.getStorage()
    }
    if (isCurrent(session)) this.set({ isRefreshing: false, isLoading: false })
  }

  private async loadEnterprises(session: number) {
    if (!d.user) return
    const { id: userId, merchantCode } = d.user
    const merchantData = await mainMineApi.getMerchantConfig({ userId })
    if (!isCurrent(session)) return
    pagedCache.set(CACHE, merchantData)
    const { defaultMerchant, currentMerchants } = groupMerchants(merchantData.merchants!)
    if (!defaultMerchant) return this.set({ ...noEnterprise(), merchantData })
    // Only an owner may read turnover. Who is refused keeps the rest of his workbench.
    const mainStoreData = await mainMineApi
      .getMainStoreSas({
        merchantCode: merchantCode || defaultMerchant.code,
        startTime: startOfDay(Date.now()),
      })
      .catch(() => ({}))
    if (!isCurrent(session)) return
    this.set({ merchantData, currentMerchants, mainStoreData })
    this.view(defaultMerchant)
    await this.apiGetAuthInUser(defaultMerchant)
    this.apiGetRadar(defaultMerchant)
  }

  /** Shows what was kept of the last load. */
  getStorage = async (): Promise<void> => {
    const merchantData: User | null = await pagedCache.get({ key: CACHE, callBackType: 'obj' })
    if (!merchantData?.merchants?.length || merchantData.id !== d.user?.id) return
    const { defaultMerchant, currentMerchants } = groupMerchants(merchantData.merchants)
    const { name, code } = defaultMerchant!
    this.set({
      merchantData,
      currentMerchants,
      isLoading: false,
      ...(!this.state.currentMerchantCode && { currentMerchantName: name, currentMerchantCode: code }),
    })
  }

  /** Brings an enterprise into view. The figures of another one do not belong to it. */
  private view(merchant: Workplace) {
    const isOther = this.state.currentMerchant.code !== merchant.code
    this.set({
      ...(isOther && { userAuth: {}, radarData: {}, managementSas: {} }),
      currentMerchant: merchant,
      currentMerchantName: merchant.name,
      currentMerchantCode: merchant.code,
    })
  }

  /** Keeps figures only while their enterprise is in view. */
  private keep({ code }: Workplace, figures: Partial<EnterpriseState>) {
    if (this.state.currentMerchantCode === code) this.set(figures)
  }

  private async apiGetAuthInUser(merchant: Workplace) {
    const { code: merchantCode, userId } = merchant
    this.keep(merchant, { userAuth: await mainMineApi.getAuthInUser({ userId, merchantCode }) })
  }

  private async apiGetRadar(merchant: Workplace) {
    const { code: merchantCode, userId, role } = merchant
    const isOwner = role === 'merchant_owner' || role === 'clerk_owner'
    try {
      const overview = await mainMineApi.getOverview({ merchantCode, ...(!isOwner && { userId }) })
      const radarData = overview ?? undefined
      const type = isOwner ? 'merchant' : 'manage'
      const sas = await mainMineApi.getManagementSas({ userId, merchantCode, type })
      const managementSas = { ...sas, sum_customerCount: radarData?.sum_customerCount }
      this.keep(merchant, { radarData, managementSas })
    } catch (error) {
      console.log('radar', error)
    }
  }

  openSwitcher = (): void => {
    const { currentMerchants, currentMerchantCode } = this.state
    const isOrdinary = currentMerchants.普通管理.some(({ code }) => code === currentMerchantCode)
    this.set({ isSwitcherOpen: true, shownGroup: isOrdinary ? '普通管理' : '高级管理' })
  }

  toggleSwitcher = (): void => this.set({ isSwitcherOpen: !this.state.isSwitcherOpen })

  showGroup = (shownGroup: GroupName): void => this.set({ shownGroup })

  chooseEnterprise = (merchant: Workplace): void => {
    this.set({ isSwitcherOpen: false })
    this.view(merchant)
    // The failure is logged where it happens.
    this.apiGetAuthInUser(merchant).catch(() => undefined)
    this.apiGetRadar(merchant)
  }
}
