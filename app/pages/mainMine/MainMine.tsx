import { createRef } from 'react'
import { IndexedDB } from '../../core/pagedCache'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import type { Workplace } from '../../core/types/workbench'
import { getTimeByCurrentDay } from '../../core/utils/dates'
import { BaseScreen } from '../../shell/BaseScreen'
import { BusinessAutoRouter } from '../../switch/business/BusinessAutoRouter'
import { type BusinessRouter, isBusinessRoute } from '../../switch/business/BusinessRouter'
import { MinePage } from './MinePage'
import { mainMineApi } from './mainMineApi'
import { getMineMerchant } from './merchantGroups'
import {
  type EnterpriseState,
  type MineOperations,
  type MineState,
  type NavRequest,
  noEnterprise,
  nothingLoaded,
} from './mineData'
import { COUNTER_EVENTS } from './redPoints'
import { WorkbenchPrompt } from './WorkbenchPrompt'

const CACHE = '工作台'

/** The third main tab: "我的" while shopping, the workbench in business. */
export default class MainMine extends BaseScreen<object, MineState> {
  state = nothingLoaded()
  private owner = d.user?.id
  private router = createRef<BusinessRouter>()

  componentDidMount() {
    this.listenner()
    this.hold(this.props.navigation.addListener('focus', this.apiGetCounts))
    this.getStorage()
    this.initLoadFilterAndAuth()
  }

  private listenner() {
    const draw = () => this.forceUpdate()
    for (const event of ['focus', 'blur']) this.hold(this.props.navigation.addListener(event, draw))
    for (const event of COUNTER_EVENTS) this.listen(event, draw)
    this.listen('msgCenter_unread_walletBillCount', this.apiGetSettlementSum)
    this.listen('bankCardReload', this.apiGetSettlementSum)
    this.listen('getUserWorkSuccess', this.initLoadFilterAndAuth)
    this.listen('mainMineUserInfo', () => mainMineApi.getProfile())
    this.listen('onLoginSuccess', this.onRefresh)
    this.listen('user', this.meetUser)
  }

  /** The tab outlives the session: nobody may see the enterprises of the user before him. */
  private meetUser = () => {
    if (d.user?.id === this.owner) return
    this.owner = d.user?.id
    this.setState(nothingLoaded())
  }

  private apiGetSettlementSum = () => mainMineApi.getSettlementSum()

  private initLoadFilterAndAuth = () => {
    this.apiGetAuth()
    this.apiGetCounts()
  }

  private onRefresh = async () => {
    this.setState({ isRefreshing: true })
    const { success } = await mainMineApi.getProfile()
    // A success was told by `getUserWorkSuccess`, which loads the rest.
    if (!success) this.initLoadFilterAndAuth()
  }

  private apiGetCounts = async () => {
    if (!d.user) return
    const session = sessionNumber()
    const { success, data } = await mainMineApi.mineCounts()
    if (success && isCurrent(session)) this.setState({ counts: data })
  }

  /** Loads what the workbench offers, and the enterprise to begin with. */
  private apiGetAuth = async () => {
    const session = sessionNumber()
    try {
      await this.loadEnterprises(session)
    } catch {
      await this.getStorage()
    }
    if (isCurrent(session)) this.setState({ isRefreshing: false, isLoading: false })
  }

  private async loadEnterprises(session: number) {
    if (!d.user) return
    const { id: userId, merchantCode } = d.user
    const merchantData = await mainMineApi.getMerchantConfig({ userId })
    if (!isCurrent(session)) return
    IndexedDB.set(CACHE, merchantData)
    const { defaultMerchant, currentMerchants } = getMineMerchant(merchantData.merchants!)
    if (!defaultMerchant) return this.setState({ ...noEnterprise(), merchantData })
    // Only an owner may read turnover. Who is refused keeps the rest of his workbench.
    const mainStoreData = await mainMineApi
      .getMainStoreSas({
        merchantCode: merchantCode || defaultMerchant.code,
        startTime: getTimeByCurrentDay(),
      })
      .catch(() => ({}))
    if (!isCurrent(session)) return
    this.setState({ merchantData, currentMerchants, mainStoreData })
    this.view(defaultMerchant)
    await this.apiGetAuthInUser(defaultMerchant)
    this.apiGetRadar(defaultMerchant)
  }

  /** Shows what was kept of the last load. */
  private getStorage = async () => {
    const merchantData: User | null = await IndexedDB.get({ key: CACHE, callBackType: 'obj' })
    if (!merchantData?.merchants?.length || merchantData.id !== d.user?.id) return
    const { defaultMerchant, currentMerchants } = getMineMerchant(merchantData.merchants)
    const { name, code } = defaultMerchant!
    this.setState(state => ({
      ...state,
      merchantData,
      currentMerchants,
      isLoading: false,
      ...(!state.currentMerchantCode && { currentMerchantName: name, currentMerchantCode: code }),
    }))
  }

  /** Brings an enterprise into view. The figures of another one do not belong to it. */
  private view(merchant: Workplace) {
    this.setState(state => ({
      ...state,
      ...(state.currentMerchant.code !== merchant.code && { userAuth: {}, radarData: {}, managementSas: {} }),
      currentMerchant: merchant,
      currentMerchantName: merchant.name,
      currentMerchantCode: merchant.code,
    }))
  }

  /** Keeps figures only while their enterprise is in view. */
  private keep({ code }: Workplace, figures: Partial<EnterpriseState>) {
    this.setState(state => (state.currentMerchantCode === code ? { ...state, ...figures } : null))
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

  private handleDrop = () =>
    this.setState(({ currentMerchants, currentMerchantCode }) => {
      const isOrdinary = currentMerchants.普通管理.some(({ code }) => code === currentMerchantCode)
      return { isShowDrop: true, currentMerchantsType: isOrdinary ? '普通管理' : '高级管理' }
    })

  private handleDropShow = () => this.setState(({ isShowDrop }) => ({ isShowDrop: !isShowDrop }))

  private handleExchange: MineOperations['handleExchange'] = currentMerchantsType =>
    this.setState({ currentMerchantsType })

  private handleDropItem = (merchant: Workplace) => {
    this.setState({ isShowDrop: false })
    this.view(merchant)
    // The failure is logged where it happens.
    this.apiGetAuthInUser(merchant).catch(() => undefined)
    this.apiGetRadar(merchant)
  }

  private navRouter = ({ key, options = {} }: NavRequest) => {
    if (isBusinessRoute(key)) this.router.current?.nav(key)
    else if (key === 'MerchantNewsManager') this.openView(key, { code: d.user?.merchantCode ?? undefined })
    else this.openView(key, options)
  }

  renderContentView() {
    const { navRouter, onRefresh, handleDrop, handleDropShow, handleExchange, handleDropItem } = this
    return (
      <>
        <MinePage
          {...this.state}
          {...{ navRouter, onRefresh, handleDrop, handleDropShow, handleExchange, handleDropItem }}
        />
        <BusinessAutoRouter ref={this.router} />
        <WorkbenchPrompt isFocused={Boolean(this.props.navigation.isFocused?.())} />
      </>
    )
  }
}
