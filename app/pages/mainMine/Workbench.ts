import { profile } from '../../core/account/profile'
import { sessionCalls } from '../../core/calls/session'
import { BUSINESS } from '../../core/config'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { pagedCache } from '../../core/pagedCache'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { getSettlementSum } from '../../core/settlement'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import type { Workplace } from '../../core/types/workbench'
import { startOfDay } from '../../core/utils/dates'
import { mainMineApi, type RadarData } from './calls'
import { type GroupName, groupMerchants } from './merchantGroups'
import { type EnterpriseState, type MineState, noEnterprise, nothingLoaded } from './mineData'

const api = service({ ...mainMineApi, personalInfoDetail: sessionCalls.personalInfoDetail })

const CACHE = '工作台'

/** Milliseconds after which the figures are asked for again when the user comes back to the tab. */
const FRESH = 60_000

/** What "我的" and the workbench show: the user's enterprises, the one in view, and its figures. */
export class Workbench extends Model<MineState> {
  private owner = d.user?.id
  /** When the figures were last asked for. */
  private figuresTime = 0
  /** The platform has still to say what the tab shows. */
  private isDue = true
  /** The next load was not asked for by the user, so the enterprise that he has chosen stays in view. */
  private keepsChoice = false

  constructor(isAhead = false) {
    super({ ...nothingLoaded(), isAhead })
  }

  /** The tab stays mounted after a logout. The next user must not see the enterprises of the one before. */
  meetUser = (): void => {
    if (d.user?.id === this.owner) return
    this.owner = d.user?.id
    this.isDue = true
    this.set({ ...nothingLoaded(), isAhead: this.state.isAhead })
  }

  load = (): void => {
    if (this.state.isAhead && d.switchMode !== BUSINESS) return void this.showCached()
    this.loadEnterprises()
    this.loadCounts()
  }

  /** The user has gone to business, where he needs the workbench soon. */
  loadAhead = (): void => {
    if (this.state.isAhead && this.isDue) this.load()
  }

  /** The user has come back to the tab. */
  comeBack = (): void => {
    if (this.state.isAhead) this.set({ isAhead: false })
    if (d.user) getSettlementSum()
    if (this.isDue) return this.load()
    this.loadCounts()
    if (Date.now() - this.figuresTime >= FRESH) this.reloadFigures()
  }

  reloadFigures = (): void => {
    if (!d.user || this.state.isLoading) return
    const merchant = this.state.currentMerchant as Workplace
    if (!merchant.code) return
    if (!this.state.userAuth.code) this.fetchRights(merchant).then(rights => this.keep(merchant, rights))
    this.fetchFigures(merchant).then(figures => this.keep(merchant, figures))
    this.fetchStores(merchant).then(stores => stores && this.set(stores))
  }

  /** The figures of today are now those of yesterday. */
  beginDay = (): void => {
    this.figuresTime = 0
  }

  /** Pushes were missed, and what they would have told loads now. */
  catchUp = (): void => {
    this.keepsChoice = true
  }

  refresh = async (): Promise<void> => {
    this.keepsChoice = false
    if (this.state.isAhead) return this.load()
    this.set({ isRefreshing: true })
    const { success } = await profile()
    // `getUserWorkSuccess` has told of a success, and loads the rest.
    if (!success) this.load()
  }

  /** The numbers of the main tabs and of the cart also stand on this page. */
  pull = (): Promise<void> => {
    messageReq()
    emit('reLoadCartNum')
    return this.refresh()
  }

  loadCounts = async (): Promise<void> => {
    if (!d.user) return
    const session = sessionNumber()
    const { success, data } = await api.mineCounts()
    if (success && isCurrent(session)) this.set({ counts: data })
  }

  /** Loads what the workbench offers, and the enterprise to begin with. After a failure the cached data show. */
  private async loadEnterprises() {
    const session = sessionNumber()
    this.isDue = false
    if (d.user && !(await this.loadOffer(d.user, session))) await this.showCached()
    if (isCurrent(session)) this.set({ isRefreshing: false, isLoading: false })
  }

  /** False when the platform does not say what the workbench offers. */
  private async loadOffer({ id }: User, session: number): Promise<boolean> {
    const { success, data: merchantData } = await api.personalInfoDetail(id)
    if (!success) {
      this.isDue = true
      return false
    }
    if (!isCurrent(session)) return true
    pagedCache.set(CACHE, merchantData)
    const { defaultMerchant, currentMerchants } = groupMerchants(merchantData.merchants ?? [])
    const isChosen = ({ code }: Workplace) => this.keepsChoice && code === this.state.currentMerchantCode
    const merchant = Object.values(currentMerchants).flat().find(isChosen) ?? defaultMerchant
    this.keepsChoice = false
    if (!merchant) {
      this.set({ ...noEnterprise(), merchantData })
      return true
    }
    // None of these calls needs the answer of another, so all run at the same time.
    const figures = this.fetchFigures(merchant)
    const [rights, stores] = await Promise.all([this.fetchRights(merchant), this.fetchStores(merchant)])
    if (!isCurrent(session)) return true
    if (!rights) this.isDue = true
    // Only an owner may read turnover. Whoever is refused keeps the rest of his workbench.
    this.set({ merchantData, currentMerchants, mainStoreData: undefined, ...stores })
    this.view(merchant)
    this.keep(merchant, rights)
    if (rights) figures.then(loaded => this.keep(merchant, loaded))
    return true
  }

  /** Shows the cached data of the last load, or what the user's own record says. */
  showCached = async (): Promise<void> => {
    const cached: User | null = await pagedCache.get({ key: CACHE, callBackType: 'obj' })
    const merchantData = this.state.isAhead || cached?.id !== d.user?.id ? d.user : cached
    if (!merchantData) return
    const { defaultMerchant, currentMerchants } = groupMerchants(merchantData.merchants ?? [])
    this.set({ merchantData, currentMerchants, isLoading: false })
    if (!defaultMerchant || this.state.currentMerchantCode) return
    this.set({ currentMerchantName: defaultMerchant.name, currentMerchantCode: defaultMerchant.code })
  }

  /** Shows an enterprise, and clears the figures of the one before. */
  private view(merchant: Workplace) {
    const isOther = this.state.currentMerchant.code !== merchant.code
    this.set({
      ...(isOther && { userAuth: {}, radarData: undefined, managementSas: undefined }),
      currentMerchant: merchant,
      currentMerchantName: merchant.name,
      currentMerchantCode: merchant.code,
    })
  }

  /** Drops figures that arrive after the user has chosen another enterprise. */
  private keep({ code }: Workplace, loaded: Partial<EnterpriseState> | null) {
    if (loaded && this.state.currentMerchantCode === code) this.set(loaded)
  }

  /** Null when the rights could not be had. */
  private async fetchRights({
    code: merchantCode,
    userId,
  }: Workplace): Promise<Partial<EnterpriseState> | null> {
    const { success, data: userAuth } = await api.getAuthInUser({ userId, merchantCode })
    if (!success) this.figuresTime = 0
    return success ? { userAuth } : null
  }

  /** The figures of a chain's branches. Null when they could not be had. */
  private async fetchStores({ code }: Workplace): Promise<Pick<MineState, 'mainStoreData'> | null> {
    const { success, data: mainStoreData } = await api.getMainStoreSas({
      merchantCode: d.user?.merchantCode || code,
      startTime: startOfDay(Date.now()),
    })
    return success ? { mainStoreData } : null
  }

  /** Null when one of the figures could not be had. */
  private async fetchFigures({
    code: merchantCode,
    userId,
    role,
  }: Workplace): Promise<Partial<EnterpriseState> | null> {
    this.figuresTime = Date.now()
    const isOwner = role === 'merchant_owner' || role === 'clerk_owner'
    const [overview, staff] = await Promise.all([
      api.getOverview({ merchantCode, ...(!isOwner && { userId }) }),
      api.getManagementSas({ userId, merchantCode, type: isOwner ? 'merchant' : 'manage' }),
    ])
    if (!overview.success || !staff.success) {
      this.figuresTime = 0
      return null
    }
    const radarData: Partial<RadarData> = overview.data ?? {}
    return { radarData, managementSas: { ...staff.data, sum_customerCount: radarData.sum_customerCount } }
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
    this.fetchRights(merchant).then(rights => this.keep(merchant, rights))
    this.fetchFigures(merchant).then(figures => this.keep(merchant, figures))
  }
}
