import { colors } from '../../component/theme'
import { reloadEnterprise } from '../../core/account/profile'
import { branchStoreApi } from '../../core/branches'
import { isUnfinished, stepTypeJumpPage } from '../../core/checkinConstants'
import { ask } from '../../core/dialog'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { interfaceGlobals } from '../../core/interfaceGlobals'
import { openShortVideoManager } from '../../core/mediaContentUtils'
import {
  hasPersisionShortVideo,
  isSale365,
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_FAIL,
  MERCHANT_STATUS_LOGOUT,
  MERCHANT_STATUS_NOT,
  MERCHANT_STATUS_PASTDUE,
  merchantCanUpgrade,
  NO_UPGRADE,
} from '../../core/merchantTypes'
import { merchantRenewPage, merchantUpgradePage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { type Admission, type GatedEnterprise, merchantAuthChecker } from './merchantAuthChecker'

/** Functions that open only behind the state of the enterprise. */
export const BUSINESS_ROUTERS = ['StartLive', 'MerchantRenew', 'MerchantUpgrade', 'LogoutMerchant'] as const
export type BusinessRoute = (typeof BUSINESS_ROUTERS)[number]

export const isBusinessRoute = (name: string): name is BusinessRoute =>
  (BUSINESS_ROUTERS as readonly string[]).includes(name)

/** Why an enterprise cannot start a live broadcast. */
export const NO_LIVE: Record<number, string> = {
  [MERCHANT_STATUS_NOT]: '名片所属企业待支付',
  [MERCHANT_STATUS_LOGOUT]: '名片所属企业已失效',
  [MERCHANT_STATUS_AUDIT]: '企业审核中，暂时不能使用该功能',
  [MERCHANT_STATUS_PASTDUE]: '您的企业入驻时间已到期，暂时不能使用该功能',
  [MERCHANT_STATUS_FAIL]: '名片所属企业被拒绝',
}

const lead = (description: string, label: string, onPress: () => void, title = '温馨提示') =>
  AlertDialog(title, description, onPress, null, label)

const editEnterprise = () => openView('MerchantInfoAuditEdit')

interface State {
  /** Why the platform has taken the enterprise down, while that is told. */
  offShelfReason: string
  /** The user is asked whether to cancel the enterprise. */
  isCancelling: boolean
}

/** Opens business functions if the state of the enterprise lets them, and says why not. */
export class BusinessRouter extends Model<State> {
  constructor(private screen: Screen) {
    super({ offShelfReason: '', isCancelling: false })
  }

  start = (): void => {
    let known = this.enterprise
    this.screen.hold(
      configureStore().subscribe(() => {
        if (this.enterprise === known) return
        known = this.enterprise
        this.apiGetMerchantInfoConfig()
      }),
    )
    this.apiGetMerchantInfoConfig()
  }

  /** Learns whether the main store lets this branch create goods of its own. A failure leaves the flag as it is. */
  async apiGetMerchantInfoConfig(): Promise<void> {
    const merchantCode = d.user?.merchantCode
    if (!merchantCode || this.enterprise?.merchantType !== 'branchStore') return
    const setting = await this.screen.latest(
      branchStoreApi.allBrachStoreList({ merchantCode }).catch(() => null),
    )
    if (setting) interfaceGlobals.global_isHasAuthNewGood = setting.value
  }

  nav(name: BusinessRoute): void {
    this[`nav${name}`]()
  }

  private get enterprise(): GatedEnterprise | null {
    return configureStore().getState().MerchantInfoReducer
  }

  /** The fee order that is still open comes with the user's record. */
  private get payStepInfo() {
    return d.user?.stepInfo
  }

  private show({ status, data, contentText, sureText }: Admission): boolean {
    if (status) return true
    if (data === '客服下架') this.set({ offShelfReason: this.enterprise?.reason || '无' })
    if (data === '企业资料问题') lead(contentText, sureText, editEnterprise, '提示')
    return false
  }

  /** Hands the record to the checker. One that has not loaded is asked for again, and the checker says so. */
  private initChecker() {
    if (!this.enterprise && d.user?.merchantCode) reloadEnterprise(d.user, sessionNumber())
    merchantAuthChecker.initData(this.enterprise)
  }

  /** May the enterprise use its business functions? Says why not. */
  auth(): boolean {
    if (!this.enterprise && !d.user?.merchantCode) {
      toast('企业信息为空，请先入驻哦')
      return false
    }
    this.initChecker()
    return this.show(merchantAuthChecker.getAuthInRoutes())
  }

  /** May it renew or upgrade? */
  enterMerchantAuth(): boolean {
    this.initChecker()
    return this.show(merchantAuthChecker.isCanContinuation(this.payStepInfo))
  }

  is365Merchant(name = '品牌店'): boolean {
    const is365 = d.user?.merchantType === '365'
    if (is365) toast(`升级到${name}开放使用!`)
    return is365
  }

  private noticeOpenOrder() {
    ask({
      title: '通知',
      description: '存在进行中的续费/升级线上缴纳，请完成缴费或终止缴费',
      buttons: [
        { label: '取消', color: colors.text },
        { label: '前往查看', color: colors.text, onPress: () => this.stepTypeJumpPage() },
      ],
      onDismiss: () => {},
    })
  }

  stepTypeJumpPage(): void {
    stepTypeJumpPage(this.payStepInfo)
  }

  navStartLive(): void {
    if (!this.auth()) return
    const { status, merchantType } = this.enterprise!
    const refusal = NO_LIVE[status ?? NaN]
    if (refusal) return toast(refusal)
    if (merchantType === '365store' && !isSale365()) {
      const upgrade = () => merchantUpgradePage({ merchantData: this.enterprise! })
      lead('请升级您的企业，才能使用直播和视频广场功能', '前去升级', upgrade)
    } else if (hasPersisionShortVideo(merchantType)) {
      openShortVideoManager()
    } else {
      openView('LiveStartSet')
    }
  }

  navMerchantRenew(): void {
    if (!this.enterMerchantAuth()) return
    if (isUnfinished(this.payStepInfo)) this.noticeOpenOrder()
    else merchantRenewPage()
  }

  navMerchantUpgrade(): void {
    if (!this.enterMerchantAuth()) return
    const enterprise = this.enterprise!
    if (enterprise.natureSrc === 0) {
      lead('个人企业不允许升级品牌厂家，请在企业信息中修改入驻类型', '前去修改', editEnterprise)
    } else if (isUnfinished(this.payStepInfo)) {
      this.noticeOpenOrder()
    } else if (enterprise.merchantTypeStatus === MERCHANT_STATUS_AUDIT) {
      toast('请等待审核通过')
    } else if (!merchantCanUpgrade()) {
      toast(NO_UPGRADE)
    } else {
      merchantUpgradePage({ merchantData: enterprise })
    }
  }

  navLogoutMerchant(): void {
    this.set({ isCancelling: true })
  }
}
