import Headset from 'lucide-react-native/icons/headset'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { TextButton } from '../../component/buttons/TextButton'
import { FormPage } from '../../component/form/FormPage'
import { Centred, Link, Note, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { checkin_payment_explain, hotline } from '../../core/appConstants'
import { useBackKey, useEvery, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { openPage } from '../../core/routing/openPage'
import { dial } from '../../core/routing/phone'
import { d } from '../../core/state'
import type { PayStepInfo } from '../../core/types/fees'
import { AlertDialog } from '../../core/utils/alerts'
import { PayTypeCashier } from '../../wallet/pay/PayTypeCashier'
import { deadlineText, yuan } from '../fees/feeRules'
import { BLUE_BAR } from '../parts/blueBar'
import { StepList } from './StepList'
import { StepPayment } from './StepPayment'

export interface StepInfoParams {
  /** Called after the screen has closed, if the last step of a check-in was paid here. */
  onPaid?: (merchantType?: string, payType?: string) => void
}

const POLL = 5000

/** Pays an open fee order step by step, and closes once it is complete. */
export default gated(function PaymentStepInfo({ onPaid }: StepInfoParams) {
  const screen = useScreen()
  const [{ status, order, isLost, hasEnded }, payment] = useModel(() => new StepPayment(screen))
  const askToLeave = (title: string) =>
    AlertDialog(title, '现在退出将暂停缴费，请及时完成缴费', screen.exitView, null, '确定退出')

  useMount(payment.poll)
  useEvery(hasEnded ? null : POLL, payment.poll)
  useBackKey(() => {
    askToLeave('提示')
    return true
  })
  useUnmount(() => {
    const paid = payment.paidCheckin
    if (paid && d.user) onPaid?.(paid.merchantType, paid.payType)
  })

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
      back={<BackButton white onPress={() => askToLeave('通知')} />}
      right={service}
      barProps={BLUE_BAR}
      header={header}
      status={status}
    >
      {order ? (
        <OpenOrder order={order} payment={payment} />
      ) : (
        <EmptyView
          emptyType={isLost ? emptyTypes.ERROR_NETWORK : undefined}
          noticeString="您当前没有需要支付的线上支付订单"
          callBack={isLost ? payment.poll : undefined}
        />
      )}
    </FormPage>
  )
})

/** The steps of the order, and the payment of the next one. */
function OpenOrder({ order, payment }: { order: PayStepInfo; payment: StepPayment }) {
  const sums = `已支付 ${yuan(order.feePay)}　待支付 ${yuan(order.feeUnpay)}`
  return (
    <View>
      <Section>
        <StepList order={order} />
        <AppText style={styles.sums}>{sums}</AppText>
        <Note>{deadlineText(order)}</Note>
        <PayTypeCashier cashier={payment.cashier} showText />
      </Section>
      <BigButton label="继续支付" onPress={payment.pay} />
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
            onPress={() => AlertDialog('提示', '是否确定取消支付', payment.cancel)}
          />
        </Centred>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { padding: w1(24), paddingTop: 0, gap: w1(4), backgroundColor: colors.main },
  white: { color: colors.onMain },
  service: { paddingHorizontal: w1(16), paddingVertical: w1(10) },
  sums: { ...type.body, textAlign: 'right', paddingVertical: w1(8) },
})
