import Rocket from 'lucide-react-native/icons/rocket'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { Paging } from '../../large_list/paging'
import { FirstPage } from '../FirstPage'
import { look } from '../look'
import { GoodsPicture } from '../sales/GoodsPicture'
import type { TeamCountSaleRecord } from '../types'
import { commissionText } from './memberFacts'

/** `peers` names those whom the percent compares him with. */
export function SalesScore({ percent, peers }: { percent: number; peers: string }) {
  return (
    <View style={look.card}>
      <AppText style={type.title}>销售成绩</AppText>
      <View style={styles.bar}>
        <View style={[styles.filled, { width: `${percent}%` }]} />
        <View style={styles.marker}>
          <Rocket size={w1(12)} color={colors.onMain} />
        </View>
      </View>
      <AppText style={look.note}>{`带来收入超过了${percent}%的${peers}！`}</AppText>
    </View>
  )
}

function GoodsCard({ record }: { record: TeamCountSaleRecord }) {
  const commission = commissionText(record)
  return (
    <View style={styles.goods}>
      <GoodsPicture media={record.orderEvent?.fileJson} size={96} />
      <AppText numberOfLines={1} style={type.note}>
        {record.orderEvent?.title}
      </AppText>
      {Boolean(commission) && <AppText style={styles.commission}>{`佣金 ¥${commission}/件`}</AppText>}
      <AppText style={look.note}>{`订单总量 ${record.orderCount ?? 0}`}</AppText>
    </View>
  )
}

export function SalesByGoods({
  paging,
  onRetry,
}: {
  paging: Paging<TeamCountSaleRecord>
  onRetry: () => void
}) {
  return (
    <View style={look.card}>
      <AppText style={type.title}>TA的销售详情</AppText>
      <FirstPage paging={paging} onRetry={onRetry} emptyText="TA未有销售记录" height={w1(200)}>
        <View style={styles.grid}>
          {paging.items.map((record, place) => (
            <GoodsCard key={place} record={record} />
          ))}
        </View>
      </FirstPage>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    height: w1(8),
    flexDirection: 'row',
    alignItems: 'center',
    margin: w1(8),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  filled: { height: '100%', borderRadius: radius.pill, backgroundColor: colors.main },
  marker: {
    marginHorizontal: -w1(11),
    padding: w1(5),
    borderRadius: radius.pill,
    backgroundColor: colors.warning,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(12) },
  goods: { width: w1(96), gap: w1(3) },
  commission: { ...type.note, color: colors.price },
})
