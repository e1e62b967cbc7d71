import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import { OrderPageCard } from '../../product/order/OrderPage'

interface Props {
  name: string
  phone: string
  onName: (text: string) => void
  onPhone: (text: string) => void
  /** What is left to pay, in fen. */
  price?: number
  /** The goods are not for sale; the button still takes a tap, and says why. */
  isGrey: boolean
  onPay: () => void
  /** The cards of the amounts and of the way to pay. */
  children: ReactNode
}

export function EstateBuyerForm({ name, phone, onName, onPhone, price, isGrey, onPay, children }: Props) {
  return (
    <View style={styles.form}>
      <OrderPageCard>
        <AppText style={styles.title}>购买人信息</AppText>
        <View style={styles.row}>
          <AppText style={styles.label}>姓名</AppText>
          <AppTextInput
            value={name}
            onChangeText={onName}
            placeholder="请填写购买人姓名"
            maxLength={30}
            style={styles.input}
          />
        </View>
        <View style={styles.row}>
          <AppText style={styles.label}>手机号</AppText>
          <AppTextInput
            value={phone}
            onChangeText={onPhone}
            placeholder="请填写手机号码"
            isPhone
            keyboardType="phone-pad"
            maxLength={20}
            style={styles.input}
          />
        </View>
      </OrderPageCard>
      {children}
      <Press readsForm onPress={onPay} style={[styles.pay, isGrey && styles.grey]}>
        <AppText style={styles.payText}>
          {price === undefined ? '立即支付' : `立即支付 ¥${fen2yuan(price)}`}
        </AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  form: { gap: w1(12), paddingTop: w1(12), paddingBottom: w1(32) },
  title: { ...type.title, marginTop: w1(10) },
  row: { height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  label: { ...type.body, color: colors.muted },
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 14, textAlign: 'right', color: colors.title },
  pay: {
    height: w1(46),
    marginHorizontal: pageMargin,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  grey: { backgroundColor: colors.hint },
  payText: { ...type.title, color: colors.onMain },
})
