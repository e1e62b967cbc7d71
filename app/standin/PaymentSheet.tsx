import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { BottomPopup } from '../component/dialogs/BottomPopup'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import { type PayAction, payStandInCalls } from '../core/calls/payStandIn'
import { useMount } from '../core/hooks/lifetime'
import { service } from '../core/service'
import { toast } from '../core/toast'
import { fen2yuan } from '../core/utils/money'
import type { PaymentSheetProps } from './PayStandIn'

const PAID = { errCode: 0 }
const CANCELLED = { errCode: -2 }

const platform = service(payStandInCalls)

/** Takes a payment as the real app would, and lets people choose how it goes. */
export function PaymentSheet({ payment, onClose }: PaymentSheetProps) {
  const { app, token, answer } = payment
  const [asked, setAsked] = useState<{ title: string; amount: number } | null>(null)

  const cancel = async () => {
    onClose()
    await platform.act(token, 'cancel')
    answer(CANCELLED)
  }
  const choose = async (action: PayAction) => {
    const { success, message } = await platform.act(token, action)
    if (!success) toast(message)
    onClose()
    answer(success ? PAID : CANCELLED)
  }

  useMount(async () => {
    const { success, message, data } = await platform.payment(token)
    if (success) return setAsked(data)
    toast(message)
    cancel()
  })

  const other = (label: string, onPress: () => void) => (
    <Press onPress={onPress} style={styles.other}>
      <AppText style={styles.otherLabel}>{label}</AppText>
    </Press>
  )

  return (
    <BottomPopup visible={Boolean(asked)} onClose={cancel}>
      <Pressable accessible={false} tabIndex={-1} style={styles.sheet}>
        <AppText style={styles.where}>模拟{app} · 本机没有支付应用，不会扣款</AppText>
        <AppText numberOfLines={1} style={styles.title}>
          {asked?.title}
        </AppText>
        <AppText style={styles.amount}>¥{fen2yuan(asked?.amount)}</AppText>
        <Press onPress={() => choose('pay')} style={styles.pay}>
          <AppText style={styles.payLabel}>支付</AppText>
        </Press>
        <View style={styles.others}>
          {other('拒绝', () => choose('refuse'))}
          {other('取消', cancel)}
          {other('延迟到账', () => choose('late'))}
          {other('无响应', onClose)}
        </View>
      </Pressable>
    </BottomPopup>
  )
}

const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    paddingTop: w1(16),
    paddingHorizontal: w1(20),
    paddingBottom: w1(24),
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    backgroundColor: colors.surface,
    cursor: 'auto',
  },
  where: { ...type.note, color: colors.muted },
  title: { ...type.body, maxWidth: '90%', marginTop: w1(24) },
  amount: { fontSize: 36, lineHeight: 46, fontWeight: '600', marginTop: w1(4), color: colors.title },
  pay: {
    width: '100%',
    height: w1(46),
    marginTop: w1(24),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.wechat,
  },
  payLabel: { ...type.label, fontWeight: '500', color: colors.onMain },
  others: { flexDirection: 'row', width: '100%', gap: w1(8), marginTop: w1(12) },
  other: {
    flex: 1,
    height: w1(38),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  otherLabel: { fontSize: 13, color: colors.text },
})
