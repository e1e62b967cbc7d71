import { Page } from '../../component/layout/Page'
import { d } from '../../core/state'
import type { CouponRecord } from '../../core/types/coupon'
import { fen2yuan, yuan2fen } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { CouponChoice } from '../coupon/CouponChoice'
import { rechargeBonus } from '../couponRules'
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
}

/** The choice of the one coupon that adds to a charge. */
export default class BalanceRechargeCouponSelect extends BaseScreen<
  BalanceRechargeCouponSelectParams,
  State
> {
  state: State = { status: 'loading', coupons: [], code: this.params.defSelectCouponCode }

  componentDidMount() {
    this.load()
  }

  private load = async () => {
    const { storeCode, priceYuan: price = 0 } = this.params
    const query = { userCode: d.user?.code, storeCode, price, index: 1, limit: 100 }
    const answer = await this.latest(vipApi.checkPreChangeReturnCouponList(query))
    if (answer)
      this.setState(
        answer.success ? { status: 'content', coupons: answer.data ?? [] } : { status: 'error', coupons: [] },
      )
  }

  renderContentView() {
    const { status, coupons, code } = this.state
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
          savingYuan={fen2yuan(rechargeBonus(chosen, yuan2fen(this.params.priceYuan)))}
          onPress={coupon => this.setState({ code: coupon.code === code ? undefined : coupon.code })}
          onSure={sure}
        />
      </Page>
    )
  }
}
