import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { BatchOrder } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { amountToPay } from '../../core/utils/orderAmounts'

interface Props {
  orders: readonly BatchOrder[]
  onPay: () => void
}

/** Pays the ticked orders together. */
export function BatchPayBar({ orders, onPay }: Props) {
  return (
    <View style={styles.bar}>
      <AppText style={styles.count}>已选{orders.length}笔</AppText>
      <View style={styles.sum}>
        <AppText style={type.body}>合计:</AppText>
        <PriceText yuan={fen2yuan(amountToPay([...orders]))} size={20} />
      </View>
      <Press readsForm guard={2000} onPress={onPay} style={styles.button}>
        <AppText style={styles.label}>立即支付</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: w1(12),
    height: w1(56),
    paddingHorizontal: w1(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  count: { ...type.note, color: colors.muted },
  sum: { flex: 1, flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end' },
  button: {
    height: w1(40),
    justifyContent: 'center',
    paddingHorizontal: w1(24),
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  label: { ...type.label, fontSize: 15, fontWeight: '500', color: colors.onMain },
})
