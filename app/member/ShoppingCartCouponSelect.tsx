import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Calculations, CouponRecord, StoreCarts } from '../core/types/coupon'
import { fen2yuan } from '../core/utils/money'
import { BaseScreen } from '../shell/BaseScreen'
import { calculationParam } from './calculationParam'
import { CouponChoice } from './coupon/CouponChoice'
import { vipApi } from './vipApi'

export interface ShoppingCartCouponSelectParams {
  storeCode: string
  /** The cart lines of each enterprise. */
  couponCalculationMap: Record<string, StoreCarts>
  /** Lines that cannot be delivered, by their ids. */
  noLogisticsIdMap?: Record<string, unknown>
  /** The checkout's present calculation of each enterprise. */
  storeCouponSelectMap: Calculations
  provinceCode?: string | null
  /** Receives the codes chosen for the enterprise. */
  couponSelectOnPress?: (codes: string[], storeCode: string) => void
}

interface State {
  storeCouponSelectMap: Calculations
  selected: CouponRecord | null
}

/** The choice of one coupon for an enterprise's part of a cart. */
export default class ShoppingCartCouponSelect extends BaseScreen<ShoppingCartCouponSelectParams, State> {
  state: State = {
    storeCouponSelectMap: this.params.storeCouponSelectMap ?? {},
    selected: this.inUse(),
  }

  private get storeCode(): string {
    return this.params.storeCode ?? ''
  }

  private inUse(): CouponRecord | null {
    const store = this.params.storeCouponSelectMap?.[this.storeCode]
    return store?.couponList.find(({ code }) => store.currentUseVipCouponCodes.includes(code)) ?? null
  }

  private get codes(): string[] {
    const { selected } = this.state
    return selected ? [selected.code] : []
  }

  private selectCouponOnPress = (coupon: CouponRecord) => {
    const selected = this.state.selected?.id === coupon.id ? null : coupon
    this.setState({ selected }, this.loadCouponPrice)
  }

  /** Only the answer for the present selection counts. */
  private loadCouponPrice = async () => {
    if (!d.user) return
    const { couponCalculationMap = {}, noLogisticsIdMap = {}, provinceCode } = this.params
    const { [this.storeCode]: carts } = couponCalculationMap
    const param = calculationParam(carts ? { [this.storeCode]: carts } : {}, noLogisticsIdMap, {
      [this.storeCode]: this.codes,
    })
    const answer = await this.latest(
      vipApi.shoppingCartCouponCalculation({
        userCode: d.user.code,
        operate: 1,
        param: JSON.stringify(param),
        provinceCode: provinceCode ?? undefined,
      }),
    )
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    const stores = (answer.data ?? []).map(store => [store.storeCode, store])
    this.setState({ storeCouponSelectMap: Object.fromEntries(stores) })
  }

  private sure = () => {
    this.params.couponSelectOnPress?.(this.codes, this.storeCode)
    this.exitView()
  }

  renderContentView() {
    const { storeCouponSelectMap, selected } = this.state
    const store = storeCouponSelectMap[this.storeCode]
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="我的券" />
        <CouponChoice
          coupons={store?.couponList ?? []}
          selected={selected ? [selected] : []}
          savingYuan={store ? fen2yuan(store.couponPrice) : '0'}
          onPress={this.selectCouponOnPress}
          onSure={this.sure}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#f6f6f6' } })
