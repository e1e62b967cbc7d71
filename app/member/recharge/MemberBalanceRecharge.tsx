import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { createRef } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { CouponRecord } from '../../core/types/coupon'
import type { MemberBalance } from '../../core/types/member'
import { yuan2fen } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { vipApi } from '../vipApi'
import { PayModePanel } from './PayModePanel'
import { RechargeAmounts } from './RechargeAmounts'
import { RechargeHead } from './RechargeHead'
import { RechargeRow, RechargeRows } from './RechargeRow'
import { amountRefusal, couponGain, OWN_AMOUNT, rechargePresets, typingRefusal } from './rechargeRules'

export interface MemberBalanceRechargeParams {
  merchantCode?: string
  /** Key of the screen that closes together with this one after a payment. */
  go_back_key?: string
}

interface State {
  status: 'content' | 'loading'
  figures: MemberBalance
  selected: number
  ownAmount: string
  coupon: CouponRecord | null
  /** The amount in fen for which the coupon was chosen. */
  couponAmount: number
}

const explain = () =>
  ask({
    title: '预充值说明',
    description:
      '充值后可用于购买支付该商家的商品，如出现充值后需退款的问题，用户需与商家沟通并进行线下退款。',
    buttons: [{ label: '我知道了' }],
    onDismiss: () => {},
  })

/** Charges a member's balance with one enterprise. */
export default class MemberBalanceRecharge extends BaseScreen<MemberBalanceRechargeParams, State> {
  state: State = {
    status: 'content',
    figures: { total: 0, balance: 0 },
    selected: 0,
    ownAmount: '',
    coupon: null,
    couponAmount: 0,
  }
  private input = createRef<AppTextInputHandle>()
  private panel = createRef<PayModePanel>()

  componentDidMount() {
    const keyboard = Keyboard.addListener('keyboardDidHide', this.finishTyping)
    this.hold(() => keyboard.remove())
    this.listen('onLoginSuccess', this.load)
    this.load()
  }

  private load = async () => {
    const { merchantCode } = this.params
    if (!d.user || !merchantCode) return
    this.recommendCoupon()
    const answer = await vipApi.getMemberBalance({ merchantCode })
    if (!answer.success) toast(answer.message)
    else if (answer.data) this.setState({ figures: answer.data })
  }

  /** Fen. */
  private get amount(): number {
    const { selected, ownAmount } = this.state
    return rechargePresets[selected] ?? yuan2fen(ownAmount)
  }

  /** Whether the amount can be charged; says why not. */
  private checkAmount(): boolean {
    const { selected, ownAmount } = this.state
    if (selected !== OWN_AMOUNT) return true
    const refusal = amountRefusal(ownAmount)
    if (refusal) toast(refusal)
    return Boolean(ownAmount) && !refusal
  }

  private recommendCoupon = async () => {
    const { merchantCode: storeCode } = this.params
    if (!d.user || !storeCode || !this.checkAmount()) return
    const { amount } = this
    const query = { index: 1, limit: 1, storeCode, price: amount / 100, userCode: d.user.code }
    const answer = await this.latest(vipApi.checkPreChangeReturnCouponList(query))
    if (!answer || amount !== this.amount) return
    if (!answer.success) return toast(answer.message)
    const coupons = answer.data ?? []
    if (!coupons.length && amount === this.state.couponAmount) return
    this.setState({ coupon: coupons.find(one => one.recommendUse === 1) ?? null, couponAmount: amount })
  }

  /** A keyboard of another screen, or an unchanged amount, leaves the member's choice of a coupon alone. */
  private finishTyping = () => {
    if (this.isOnTop && this.amount !== this.state.couponAmount) this.recommendCoupon()
  }

  private select = (selected: number) => {
    if (selected === this.state.selected) return
    this.setState({ selected }, selected === OWN_AMOUNT ? undefined : this.recommendCoupon)
  }

  private changeAmount = (ownAmount: string) => {
    const refusal = typingRefusal(ownAmount)
    if (refusal) toast(refusal)
    else this.setState({ ownAmount })
  }

  /** A coupon counts only for the amount for which it was chosen. */
  private get coupon() {
    return this.amount === this.state.couponAmount ? this.state.coupon : null
  }

  private chooseCoupon = () => {
    const { merchantCode: storeCode } = this.params
    if (!storeCode) return
    if (!this.checkAmount()) return this.input.current?.setFocus()
    const { amount } = this
    this.openView('BalanceRechargeCouponSelect', {
      storeCode,
      priceYuan: amount / 100,
      defSelectCouponCode: this.coupon?.code,
      couponSelectOnPress: coupon => this.setState({ coupon: coupon ?? null, couponAmount: amount }),
    })
  }

  private submit = () => {
    const { merchantCode = '' } = this.params
    if (this.state.selected === OWN_AMOUNT && !this.state.ownAmount) return toast('请选择充值的金额！')
    if (!this.checkAmount()) return this.input.current?.setFocus()
    const sureFunc = () =>
      this.panel.current?.pay({
        merchantCode,
        couponCode: this.coupon?.code,
        amount: this.amount,
        channel: 'channel_joinpay',
      })
    this.openView('BalanceRechargeRule', { sureFunc })
  }

  private paid = () => {
    this.setState({ status: 'content' })
    toast('预充值成功', LONG)
    emit('memberPayRechargeSuccess')
    this.exitFrom(this.goBackKey ?? this.props.route?.key ?? '')
  }

  private renderPage = () => {
    const { status, figures, selected, ownAmount } = this.state
    const { coupon } = this
    return (
      <Page
        back={this.getBackView('bgWhite')}
        title="预充值"
        right={
          <BarButton label="预充值说明" onPress={explain}>
            <CircleQuestionMark size={w1(20)} color={colors.onMain} />
          </BarButton>
        }
        barProps={{ backgroundColor: colors.main, titleColor: colors.onMain, statusBarIsWhite: true }}
        status={status}
      >
        <RechargeHead {...figures} />
        <RechargeAmounts
          selected={selected}
          ownAmount={ownAmount}
          input={this.input}
          onSelect={this.select}
          onChangeText={this.changeAmount}
          onBlur={this.finishTyping}
        />
        <RechargeRows>
          <RechargeRow label="我的券" onPress={this.chooseCoupon}>
            <AppText style={styles.coupon}>{coupon ? coupon.couponName : '不使用优惠'}</AppText>
            {coupon && <AppText style={styles.gain}>{couponGain(coupon)}</AppText>}
          </RechargeRow>
        </RechargeRows>
        <PayModePanel
          ref={this.panel}
          successCallback={this.paid}
          errorCallback={() => this.setState({ status: 'content' })}
          setLoadStatus={next => this.setState({ status: next })}
        />
        <BigButton label="充值" onPress={this.submit} />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({
  coupon: { ...type.body, color: colors.muted },
  gain: { ...type.strong, color: colors.price },
})
