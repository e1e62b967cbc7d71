import Headset from 'lucide-react-native/icons/headset'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { FormPage } from '../../component/form/FormPage'
import { Centred, Link, type LoadStatus, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { checkin_payment_explain, hotline } from '../../core/appConstants'
import { emit } from '../../core/events'
import { merchantPayApi } from '../../core/merchantPayApi'
import { openPage } from '../../core/routing/openPage'
import { dial } from '../../core/routing/phone'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { PayStepInfo } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { GatedScreen } from '../../shell/GatedScreen'
import { Cashier } from '../../wallet/pay/Cashier'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { yuan } from '../fees/feeRules'
import { BLUE_BAR } from '../parts/blueBar'
import { StepList } from './StepList'

export interface StepInfoParams {
  /** Runs after the screen has closed, when the last step of a check-in was paid here. */
  payCompleteFunc?: (merchantType?: string, payType?: string) => void
}

interface State {
  status: LoadStatus
  order: PayStepInfo | null
}

const POLL = 5000

/** Pays an open fee order step by step, and closes once it is complete. */
export default class PaymentStepInfo extends GatedScreen<StepInfoParams, State> {
  state: State = { status: 'content', order: null }
  private cashier = new Cashier({
    routeName: 'PaymentStepInfo',
    setLoadStatus: status => this.setState({ status }),
    successCallback: (status, code, message) => this.onPaid(status, code, message),
    errorCallback: () => this.onFailed(),
  })
  /** The last record that had a step to pay. */
  private lastOrder?: PayStepInfo
  /** The step that was submitted here and has not failed, and the one that is known to be paid. */
  private submittedStep = 0
  private paidStep = 0
  private hasEnded = false
  private stopPolling?: () => void

  protected start() {
    this.poll()
    this.stopPolling = this.every(POLL, this.poll)
    this.onBack(() => this.askToLeave('提示'))
  }

  componentWillUnmount() {
    const order = this.lastOrder
    if (order?.payType !== 'checkin' || order.merchantType === '365') return
    // The poll may find the order ended before the executor has reported.
    const isPaidHere = this.paidStep === order.steps || (this.hasEnded && this.submittedStep === order.steps)
    if (isPaidHere && d.user) this.params.payCompleteFunc?.(order.merchantType, order.payType)
  }

  private poll = async () => {
    if (!d.user) return
    const answer = await merchantPayApi.merchantPayStepInfo(null)
    if (!answer.success || this.hasEnded) return
    const order = answer.data
    this.setState({ order })
    if (order?.step) this.lastOrder = order
    if (!this.lastOrder || (order?.step && order.status !== 1)) return
    this.hasEnded = true
    this.stopPolling?.()
    emit('PaymentStepComplete')
    await profile()
    this.whenOnTop(this.exitView)
  }

  private pay = () => {
    const { order } = this.state
    if (!order?.step) return
    const { step, stepIndex, steps } = order
    if (this.paidStep === stepIndex) return toast('您已完成该步骤缴费，请等待步骤更新')
    if (stepIndex === steps && step.status === 1) return toast('您已完成缴费步骤，无需再支付')
    if (!step.code) return
    this.submittedStep = stepIndex
    this.cashier.setPrice(step.fee)
    this.cashier.paySubmit('merchantStep', { stepCode: step.code })
  }

  private onPaid = (_status: number, _code: string, message: string) => {
    this.paidStep = this.submittedStep
    toast(message)
    this.poll()
  }

  private onFailed = () => {
    this.submittedStep = 0
  }

  private cancel = async () => {
    this.setState({ status: 'loading' })
    const { success, message } = await merchantPayApi.merchantPayCancel({})
    this.setState({ status: 'content' })
    toast(message)
    if (!success) return
    this.submittedStep = 0
    this.hasEnded = true
    emit('mainMineUserInfo')
    this.whenOnTop(this.exitView)
  }

  private askToLeave = (title: string) =>
    AlertDialog(title, '现在退出将暂停缴费，请及时完成缴费', this.exitView, null, '确定退出')

  private renderOrder(order: PayStepInfo) {
    return (
      <View>
        <Section>
          <StepList order={order} />
          <AppText
            style={styles.sums}
          >{`已支付 ${yuan(order.feePay)}　待支付 ${yuan(order.feeUnpay)}`}</AppText>
          <PayTypeCashier cashier={this.cashier} showText />
        </Section>
        <BigButton label="继续支付" onPress={this.pay} />
        <Centred>
          <Link
            label="《支付途径详细说明》"
            onPress={() => openPage(checkin_payment_explain, '支付途径详细说明')}
          />
        </Centred>
        {order.feePay === 0 && (
          <Centred>
            <TextButton
              label="取消支付"
              onPress={() => AlertDialog('提示', '是否确定取消支付', this.cancel)}
            />
          </Centred>
        )}
      </View>
    )
  }

  renderContentView() {
    const { status, order } = this.state
    const service = (
      <Press onPress={() => dial(hotline)} accessibilityLabel="联系客服" style={styles.service}>
        <Headset size={w1(20)} color={colors.onMain} />
      </Press>
    )
    const header = (
      <View style={styles.header}>
        <AppText style={[type.heading, styles.white]}>请依次完成支付</AppText>
        <AppText style={[type.note, styles.white]}>如意外中断支付，可在该界面继续支付操作</AppText>
      </View>
    )
    return (
      <FormPage
        back={<BackButton white onPress={() => this.askToLeave('通知')} />}
        right={service}
        barProps={BLUE_BAR}
        header={header}
        status={status}
      >
        {order ? this.renderOrder(order) : <EmptyView noticeString="您当前没有需要支付的线上支付订单" />}
      </FormPage>
    )
  }
}

const styles = StyleSheet.create({
  header: { padding: w1(24), paddingTop: 0, gap: w1(4), backgroundColor: colors.main },
  white: { color: colors.onMain },
  service: { paddingHorizontal: w1(16), paddingVertical: w1(10) },
  sums: { ...type.body, textAlign: 'right', paddingVertical: w1(8) },
})
