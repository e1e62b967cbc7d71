import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../component/layout/Divider'
import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, shadow, type } from '../component/theme'
import type { BatchOrder, OrderItem } from '../core/types/order'
import { goodsCover } from '../core/utils/goodsMedia'
import { withChoices } from '../core/utils/memo'
import { fen2yuan } from '../core/utils/money'
import { goodsPrice, orderSaving } from '../core/utils/orderAmounts'

/** An order to pay. Some services add the price of one piece and how many were bought. */
export type PayableOrder = BatchOrder & { price?: number; num?: number }

const PICTURE = w1(56)

function Line({ line }: { line: OrderItem }) {
  const cover = goodsCover(line.eventFileUrls)
  return (
    <View style={styles.line}>
      {cover ? (
        <NetImage source={{ uri: cover }} width={PICTURE} height={PICTURE} borderRadius={radius.control} />
      ) : (
        <View style={styles.blank} />
      )}
      <View style={styles.texts}>
        <View style={styles.row}>
          <AppText numberOfLines={1} style={styles.title}>
            {line.eventTitle || line.productName}
          </AppText>
          <AppText style={type.strong}>￥{fen2yuan(line.totalPrice)}</AppText>
        </View>
        <View style={styles.row}>
          <AppText numberOfLines={3} style={styles.sku}>
            {withChoices(line.skuName ?? '', line.customerOrderMemo)}
          </AppText>
          <AppText style={styles.note}>x{line.num ?? 1}</AppText>
        </View>
      </View>
    </View>
  )
}

const sum = (label: string, amount: ReactNode) => (
  <View style={styles.row}>
    <AppText style={styles.note}>{label}</AppText>
    <AppText style={type.body}>{amount}</AppText>
  </View>
)

/** One of the orders that are being paid. */
export function PaidOrderCard({ order }: { order: PayableOrder }) {
  const saving = orderSaving(order)
  return (
    <View style={styles.card}>
      {order.items.map(line => (
        <Line key={line.code} line={line} />
      ))}
      <Divider />
      {sum('商品总价', `￥${fen2yuan(goodsPrice(order, saving ?? 0))}`)}
      {sum('运费(快递)', `￥${fen2yuan(order.carriage)}`)}
      {saving !== null && sum('优惠券折扣', `${saving ? '-' : ''}￥${fen2yuan(saving)}`)}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: w1(12),
    gap: w1(10),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  line: { flexDirection: 'row', gap: w1(10) },
  blank: { width: PICTURE, height: PICTURE, borderRadius: radius.control, backgroundColor: colors.sunken },
  texts: { flex: 1, justifyContent: 'center', gap: w1(6) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: w1(12) },
  title: { ...type.body, flex: 1 },
  sku: { ...type.note, flex: 1, color: colors.muted },
  note: { ...type.note, color: colors.muted },
})
