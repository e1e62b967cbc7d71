import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../component/theme'
import type { Cashier } from './Cashier'
import { PayTypeCashier } from './PayTypeCashier'

interface Props {
  status: 'loading' | 'content'
  /** Yuan, with the sign before it. */
  amount: string
  cashier: Cashier
  onPay: () => void
  /** What is paid for. */
  children: ReactNode
}

/** A whole screen that asks for money: the amount, what it is for, and the way to pay. */
export function PayPage({ status, amount, cashier, onPay, children }: Props) {
  return (
    <Page
      back
      title="支付订单"
      status={status}
      contentStyle={styles.content}
      foot={
        <PageFoot>
          <BigButton label="确认支付" onPress={onPay} />
        </PageFoot>
      }
    >
      <View style={styles.amount}>
        <AppText style={styles.note}>正在支付</AppText>
        <AppText style={styles.sum}>
          <AppText style={styles.currency}>{amount[0]}</AppText>
          {amount.slice(1)}
        </AppText>
      </View>
      {children}
      <View style={styles.channel}>
        <PayTypeCashier cashier={cashier} showIcon={false} showText />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: pageMargin, paddingBottom: w1(24), gap: w1(12) },
  amount: { alignItems: 'center', paddingTop: w1(24), paddingBottom: w1(12) },
  note: { ...type.body, color: colors.muted },
  sum: { fontSize: 36, lineHeight: 46, fontWeight: '700', color: colors.title },
  currency: { fontSize: 22, fontWeight: '600', color: colors.title },
  channel: {
    paddingHorizontal: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
