import CircleCheck from 'lucide-react-native/icons/circle-check'
import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountdownTimer } from '../../component/text/CountdownTimer'
import { PriceText } from '../../component/text/PriceText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { returnAbleOf } from '../../core/utils/returnAble'
import { saleStateOf } from '../realEstateUtils'
import { depositOf, saleRefusal } from './deposit'

/** Nobody gives a deposit back once its time is over. */
const refundTerm = (event: GoodsEvent): string => {
  if (returnAbleOf(event) !== 1) return '定金不可退'
  return event.endTime ? `${format(event.endTime, 'YYYY-MM-DD')}前定金可退` : '定金可退'
}

const TickLabel = ({ name }: { name: string }) => (
  <View style={styles.label}>
    <CircleCheck size={w1(11)} color={colors.muted} />
    <AppText style={styles.name}>{name}</AppText>
  </View>
)

/** The deposit, title and terms of real-estate goods, right under their media. */
export function EstateGoodSummaryCard({ data, onShare }: { data: GoodsEvent; onShare: () => void }) {
  const deposit = depositOf(data)
  const { product } = data
  const attach = product?.orderRealEstateAttach
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <AppText style={styles.deposit}>定金</AppText>
        <PriceText yuan={deposit === undefined ? '--' : fen2yuan(deposit)} size={26} style={styles.fill} />
        {data.status === ON_SHELF ? (
          Boolean(data.endTime) && (
            <>
              <AppText style={styles.name}>距结束仅剩</AppText>
              <CountdownTimer endTime={data.endTime!} />
            </>
          )
        ) : (
          <AppText style={styles.name}>{saleRefusal(data)}</AppText>
        )}
      </View>
      <View style={styles.row}>
        <AppText style={[type.heading, styles.fill]}>{data.title}</AppText>
        <Press onPress={onShare} onPressLogin hitSlop={w1(8)} style={styles.label}>
          <Share2 size={w1(14)} color={colors.muted} />
          <AppText style={styles.name}>分享</AppText>
        </Press>
      </View>
      <AppText style={styles.description}>{data.description}</AppText>
      <View style={styles.row}>
        {attach && <TickLabel name={saleStateOf(attach)} />}
        <TickLabel name={refundTerm(data)} />
        <TickLabel name={`剩余${product?.stock ?? 0}套`} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: w1(8),
    padding: w1(16),
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  fill: { flex: 1 },
  deposit: { ...type.strong, color: colors.price },
  description: { ...type.body, color: colors.muted },
  label: { flexDirection: 'row', alignItems: 'center', gap: w1(3) },
  name: { fontSize: 11, color: colors.muted },
})
