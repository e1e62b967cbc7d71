import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { fen2yuan } from '../../core/utils/money'
import { linesOf } from '../../core/utils/orderLines'
import { getEventTypeName } from '../../core/utils/productLabels'
import { DetailCard } from '../blocks/DetailCard'
import { LineTag } from '../lines/LineTag'
import { OrderLineRow } from '../lines/OrderLineRow'
import { openEnterprise } from '../openPlace'
import { PartyName } from '../PartyName'

/** The order that a voucher stands for. */
export function WriteOffOrder({ order }: { order: BatchOrder }) {
  const { status, onshelfStore, carriage, count, totalPrice, addressType } = order
  const lines = linesOf(order)
  return (
    <DetailCard title="本次核销商品是：">
      <Press onPress={() => openEnterprise(onshelfStore.code)} style={styles.row}>
        <PartyName name={onshelfStore?.name} picture={onshelfStore?.bgUrls?.[0]} />
        <ChevronRight size={w1(14)} color={colors.hint} />
      </Press>
      {lines.map(line => (
        <OrderLineRow
          key={line.code}
          order={order}
          line={line}
          tags={<LineTag text={getEventTypeName(line.typeCode, addressType)} />}
        >
          {lines.length > 1 && <AppText style={styles.note}>订单金额 ¥{fen2yuan(line.totalPrice)}</AppText>}
        </OrderLineRow>
      ))}
      <View style={styles.summary}>
        <AppText style={styles.note}>共{count}件</AppText>
        <AppText style={styles.note}>运费：{carriage ? `¥${fen2yuan(carriage)}` : '免邮'}</AppText>
        <AppText style={type.note}>{status === orderStatus.unpaid ? '需付：' : '已付：'}</AppText>
        <PriceText yuan={fen2yuan(totalPrice)} />
      </View>
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  summary: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'flex-end', gap: w1(8) },
  note: { ...type.note, color: colors.muted },
})
