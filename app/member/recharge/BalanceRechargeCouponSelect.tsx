import { Page } from '../../component/layout/Page'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { CouponRecord } from '../../core/types/coupon'
import { UNKNOWN } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { CouponChoice } from '../coupon/CouponChoice'
import { vipApi } from '../vipApi'

export interface BalanceRechargeCouponSelectParams {
  storeCode: string
  priceYuan: number
  defSelectCouponCode?: string
  couponSelectOnPress?: (coupon?: CouponRecord) => void
}

interface State {
  status: 'loading' | 'content' | 'error'
  coupons: CouponRecord[]
  code?: string
  /** What the chosen coupon adds; null until the platform has said so. */
  bonusYuan: string | null
}

/** The choice of the one coupon that adds to a charge. */
export default class BalanceRechargeCouponSelect extends BaseScreen<
  BalanceRechargeCouponSelectParams,
  State
> {
  state: State = { status: 'loading', coupons: [], code: this.params.defSelectCouponCode, bonusYuan: null }

  componentDidMount() {
    this.load()
  }

  private get charge() {
    const { storeCode, priceYuan: price = 0 } = this.params
    return { userCode: d.user?.code, storeCode, price }
  }

  private load = async () => {
    const query = { ...this.charge, index: 1, limit: 100 }
    const answer = await this.latest(vipApi.checkPreChangeReturnCouponList(query))
    if (!answer) return
    const coupons = (answer.success && answer.data) || []
    const code = coupons.find(one => one.code === this.state.code)?.code
    this.setState({ status: answer.success ? 'content' : 'error', coupons })
    this.choose(code)
  }

  private choose = async (code?: string) => {
    this.setState({ code, bonusYuan: code ? null : '0.00' })
    const couponCodes = JSON.stringify([code])
    const asked = code ? vipApi.checkPreChangeReturnCouponPrice({ ...this.charge, couponCodes }) : null
    const answer = await this.latest(Promise.resolve(asked), 'price')
    if (answer?.success) this.setState({ bonusYuan: answer.data.couponPriceYuan })
    else toast(answer?.message)
  }

  renderContentView() {
    const { status, coupons, code, bonusYuan } = this.state
    const chosen = coupons.find(one => one.code === code)
    const sure = () => {
      this.params.couponSelectOnPress?.(chosen)
      this.exitView()
    }
    return (
      <Page back={this.getBackView()} title="我的券" status={status} onRetry={this.load} scroll={false}>
        <CouponChoice
          coupons={coupons}
          selected={chosen ? [chosen] : []}
          savingLabel="加赠"
          savingYuan={bonusYuan ?? UNKNOWN}
          onPress={coupon => this.choose(coupon.code === code ? undefined : coupon.code)}
          onSure={sure}
        />
      </Page>
    )
  }
}
