import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import type { OrderRole } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { type AnyOrder, firstLine } from '../../core/utils/orderLines'

const freight = ({ carriage }: AnyOrder, role: OrderRole) =>
  role === 'customer' && !carriage ? '免邮' : `¥${fen2yuan(carriage)}`

/** How many pieces, and what they cost with their freight. */
export function OrderSummary({ order, role }: { order: AnyOrder; role: OrderRole }) {
  const isShipped = firstLine(order)?.typeCode === 'logistics' && order.addressType === 'user'
  return (
    <View style={styles.row}>
      <AppText style={styles.note}>共{order.count ?? 0}件</AppText>
      {(isShipped || role === 'merchant') && (
        <AppText style={styles.note}>运费：{freight(order, role)}</AppText>
      )}
      <View style={styles.total}>
        <AppText style={type.note}>总价：</AppText>
        <PriceText yuan={fen2yuan(order.totalPrice)} size={17} color={colors.title} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'baseline', gap: w1(8) },
  note: { ...type.note, color: colors.muted },
  total: { flexDirection: 'row', alignItems: 'baseline' },
})
