import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { MultiStateView } from '../component/states/MultiStateView'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { CouponRecord } from '../core/types/coupon'
import { BaseScreen } from '../shell/BaseScreen'
import type { SkuChoice, SkuCouponPrice } from './calls'
import { CouponChoice } from './coupon/CouponChoice'
import { couponRefusal } from './couponRules'
import { vipApi } from './vipApi'

export interface MerchantProductCouponSelectParams
  extends Omit<SkuChoice, 'userCode' | 'couponCodes' | 'couponIds'> {
  /** Chosen earlier; chosen again once the coupons are known. */
  defSelectCouponCodeList?: string[]
  couponIds?: string[]
  /** What the order costs; without it every coupon may join. */
  priceYuan?: number | string
  /** Receives the codes chosen, in their order. */
  couponSelectOnPress?: (codes: string[], storeCode?: string) => void
}

interface State {
  status: 'loading' | 'content'
  isRefreshing: boolean
  list: CouponRecord[]
  /** In the order in which they were chosen. */
  selectCouponList: CouponRecord[]
  couponSelectData: SkuCouponPrice | null
}

const codesOf = (coupons: CouponRecord[]) => coupons.map(({ code }) => code)

/** The choice among the member coupons for one SKU that is bought at once. */
export default class MerchantProductCouponSelect extends BaseScreen<
  MerchantProductCouponSelectParams,
  State
> {
  state: State = {
    status: 'loading',
    isRefreshing: false,
    list: [],
    selectCouponList: [],
    couponSelectData: null,
  }
  private isSetDefCoupon = false

  componentDidMount() {
    this.loadApi()
  }

  private choice(codes?: string[]): SkuChoice {
    const { storeCode, eventCode, onshelfCode, productCode, properties, number, couponIds } = this
      .params as MerchantProductCouponSelectParams
    return {
      ...{ storeCode, eventCode, onshelfCode, productCode, properties, number },
      userCode: d.user?.code,
      couponCodes: codes && JSON.stringify(codes),
      couponIds: couponIds?.length ? JSON.stringify(couponIds) : undefined,
    }
  }

  private loadApi = async () => {
    if (!d.user) return this.setState({ status: 'content' })
    this.setState({ isRefreshing: true })
    const codes = this.isSetDefCoupon
      ? codesOf(this.state.selectCouponList)
      : this.params.defSelectCouponCodeList
    const { provinceCode } = this.params
    const answer = await vipApi.checkSkuReturnCouponList({ ...this.choice(codes), provinceCode })
    if (answer.success && answer.data) this.loadSuccess(answer.data)
    else toast(answer.message)
    this.setState({ status: 'content', isRefreshing: false })
  }

  private loadSuccess(list: CouponRecord[]) {
    const { defSelectCouponCodeList } = this.params
    const codes =
      defSelectCouponCodeList && !this.isSetDefCoupon
        ? defSelectCouponCodeList
        : codesOf(this.state.selectCouponList)
    this.isSetDefCoupon = true
    const selectCouponList = codes.flatMap(code => list.find(one => one.code === code) ?? [])
    this.setState({ list, selectCouponList }, this.loadCouponPrice)
  }

  /** Only the answer for the present selection counts. */
  private loadCouponPrice = async () => {
    if (!d.user) return
    const codes = codesOf(this.state.selectCouponList)
    const answer = await this.latest(vipApi.checkSkuReturnCouponPrice(this.choice(codes)))
    if (!answer) return
    if (answer.success) this.setState({ couponSelectData: answer.data })
    else toast(answer.message)
  }

  /** Whether a coupon may join the selection; says why not. */
  checkItemCanSelect = (coupon?: CouponRecord | null): boolean => {
    if (!coupon) return false
    const refusal = couponRefusal(coupon, this.state.selectCouponList, this.params.priceYuan)
    toast(refusal)
    return !refusal
  }

  private press = (coupon: CouponRecord) => {
    const { selectCouponList: selected } = this.state
    const others = selected.filter(({ id }) => id !== coupon.id)
    if (others.length === selected.length && !this.checkItemCanSelect(coupon)) return
    const selectCouponList = others.length === selected.length ? [...selected, coupon] : others
    this.setState({ selectCouponList }, this.loadCouponPrice)
  }

  private sure = () => {
    this.params.couponSelectOnPress?.(codesOf(this.state.selectCouponList), this.params.storeCode)
    this.exitView()
  }

  renderContentView() {
    const { status, isRefreshing, list, selectCouponList, couponSelectData } = this.state
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="我的券" />
        <MultiStateView
          status={status}
          renderContentView={() => (
            <CouponChoice
              coupons={list}
              selected={selectCouponList}
              savingYuan={couponSelectData?.couponPriceYuan ?? '0'}
              refreshing={isRefreshing}
              onRefresh={this.loadApi}
              onPress={this.press}
              onSure={this.sure}
            />
          )}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#f6f6f6' } })
