import { StyleSheet, View } from 'react-native'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import { fen2yuan, minusYuan } from '../../core/utils/money'
import { orderAmounts, refundedSoFar } from '../../core/utils/orderAmounts'
import type { AnyOrder } from '../../core/utils/orderLines'

const row = (label: string, text: string) => (
  <View style={styles.row}>
    <AppText style={styles.label}>{label}</AppText>
    <AppText style={styles.amount}>{text}</AppText>
  </View>
)

const sum = (label: string, fen: number, color: string) => (
  <View style={styles.row}>
    <AppText style={type.strong}>{label}</AppText>
    <PriceText yuan={fen2yuan(fen)} size={18} color={color} />
  </View>
)

/** What an order costs, from the goods down to its total. */
export function PriceLines({ order }: { order: AnyOrder }) {
  const { goods, freight, share, coupons, balance, paid, total } = orderAmounts(order)
  const refunded = refundedSoFar(order)
  return (
    <View style={styles.lines}>
      {row('商品总价', `¥${fen2yuan(goods)}`)}
      {row('商品运费', freight ? `¥${fen2yuan(freight)}` : '免邮')}
      {row('分享优惠', minusYuan(share))}
      {coupons !== 0 && row('使用券', minusYuan(coupons))}
      <Divider />
      {balance !== 0 && row('预充值抵扣', minusYuan(balance))}
      {sum('实付金额', paid, colors.price)}
      {sum('订单总价', total, colors.title)}
      {refunded !== 0 && row('已退款', `¥${fen2yuan(refunded)}`)}
    </View>
  )
}

const styles = StyleSheet.create({
  lines: { gap: w1(9) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { ...type.body, fontSize: 13, color: colors.muted },
  amount: { ...type.body, fontSize: 13 },
})
