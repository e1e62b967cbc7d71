import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { settlementStatus, type UserSettlement } from '../../core/types/settlement'
import { fen2yuan, minusYuan } from '../../core/utils/money'
import { goodsPrice, orderSaving } from '../../core/utils/orderAmounts'
import { billPicture, isOrderBill, timeText } from '../bills/billTexts'
import { FactLines } from '../bills/FactLines'
import type { PricedOrder } from '../calls'

interface Props {
  bill: UserSettlement
  order?: PricedOrder
  tipper?: string
}

const priceLines = ({ relation, batchNum, amount }: UserSettlement, order: Props['order']) => {
  const { price = 0, num = 1, totalPrice = price * num } = relation ?? {}
  // The bill knows the first line only.
  const saving = order?.items ? (orderSaving(order) ?? 0) : Math.max(0, price * num - totalPrice)
  const amounts: [string, number | undefined][] = [
    ['商品总价', order && goodsPrice(order, saving)],
    ['运费(快递)', order?.carriage],
    ['优惠券折扣', saving],
  ]
  const lines = amounts
    .filter(([, fen = 0]) => fen > 0)
    .map(([label, fen]): [string, string] => [label, `¥${fen2yuan(fen)}`])
  // What partners, a supplier or a refund have taken of the sale, so that a seller can add up what is left.
  const taken = batchNum === 'customer_order_income' && order ? order.totalPrice - amount : 0
  if (taken > 0) lines.push(['供货、佣金、退款等扣除', minusYuan(taken)])
  return lines
}

function Goods({ bill }: Pick<Props, 'bill'>) {
  const { price, num = 1, productDescription } = bill.relation ?? {}
  const isOrder = isOrderBill(bill)
  return (
    <View style={styles.line}>
      <NetImage source={billPicture(bill)} width={w1(90)} height={w1(90)} borderRadius={radius.control} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.wide}>
            {bill.summary}
          </AppText>
          <AppText style={type.strong}>¥{fen2yuan(isOrder && price ? price * num : bill.amount)}</AppText>
        </View>
        {isOrder && (
          <View style={styles.line}>
            <AppText numberOfLines={2} style={[styles.wide, styles.muted]}>
              {productDescription}
            </AppText>
            <AppText style={styles.muted}>x{num}</AppText>
          </View>
        )}
      </View>
    </View>
  )
}

/** An income that is still on its way: its state, what it was paid for, and when. */
export function IncomeDetail({ bill, order, tipper }: Props) {
  const hasFailed = !bill.status || bill.status === settlementStatus.failed
  const facts: [string, string][] = [['创建日期：', timeText(bill.createdTime)]]
  if (tipper) facts.push(['打赏人：', tipper])
  return (
    <>
      <FactLines lines={[]}>
        <View style={styles.head}>
          <AppText style={hasFailed ? styles.failed : styles.muted}>{bill.statusName}</AppText>
          <AppText style={type.display}>¥{fen2yuan(bill.amount, true)}</AppText>
          {hasFailed && <AppText style={styles.failed}>{bill.result}</AppText>}
          {bill.batchNum === 'demand_extend' && <AppText numberOfLines={1}>{bill.summary}</AppText>}
        </View>
      </FactLines>
      {bill.batchNum !== 'demand_extend' && (
        <FactLines lines={isOrderBill(bill) ? priceLines(bill, order) : []}>
          <Goods bill={bill} />
        </FactLines>
      )}
      <FactLines lines={facts}>
        {isOrderBill(bill) && (
          <View style={styles.line}>
            <AppText style={[styles.wide, styles.muted]}>订单编号：</AppText>
            <AppText style={type.body}>{bill.relationCode}</AppText>
            <Press onPress={() => copyText(bill.relationCode)}>
              <AppText style={styles.copy}>复制</AppText>
            </Press>
          </View>
        )}
      </FactLines>
    </>
  )
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: w1(6), paddingVertical: w1(8) },
  line: { flexDirection: 'row', gap: w1(10) },
  texts: { flex: 1, gap: w1(6) },
  wide: { ...type.body, flex: 1 },
  muted: { ...type.body, color: colors.muted },
  failed: { ...type.body, color: colors.danger },
  copy: { ...type.body, color: colors.main },
})
