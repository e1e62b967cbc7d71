import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import type { CouponRecord } from '../../core/types/coupon'
import { LongList } from '../../large_list/LongList'
import { CouponItem } from './CouponItem'

interface Props {
  coupons: readonly CouponRecord[]
  selected: CouponRecord[]
  /** What the selection takes off. */
  savingYuan: string
  /** The goods do not come down any further, so that the coupons save less than they say. */
  isLimited?: boolean
  /** The word before that amount. */
  savingLabel?: string
  refreshing?: boolean
  onRefresh?: () => void
  onPress: (coupon: CouponRecord) => void
  onSure: () => void
}

/** Coupons to choose from, with what the choice saves. */
export function CouponChoice({
  coupons,
  selected,
  savingYuan,
  isLimited = false,
  savingLabel = '可减',
  onPress,
  onSure,
  ...pull
}: Props) {
  return (
    <>
      <LongList
        items={coupons}
        keyExtractor={({ id }) => `member${id}`}
        extraData={selected}
        renderItem={coupon => (
          <CouponItem
            key={coupon.id}
            data={coupon}
            bSelectType
            bIsSelect={selected.some(({ id }) => id === coupon.id)}
            onPressSelect={onPress}
          />
        )}
        {...pull}
        empty={pull.refreshing ? null : <EmptyView noticeString="你还没有获得任何券" />}
        contentStyle={{ paddingBottom: w1(16) }}
      />
      <View style={styles.bar}>
        <AppText style={type.body}>{savingLabel}</AppText>
        <PriceText yuan={savingYuan} />
        <View style={styles.notes}>
          <AppText style={styles.count}>已选{selected.length}张券</AppText>
          {isLimited && <AppText style={styles.limit}>已达优惠上限</AppText>}
        </View>
        <View style={styles.gap} />
        <Press readsForm onPress={onSure} style={styles.button}>
          <AppText style={styles.label}>确定</AppText>
        </Press>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: w1(60),
    paddingHorizontal: w1(16),
    gap: w1(4),
    backgroundColor: colors.surface,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  notes: { marginLeft: w1(8) },
  count: { ...type.note, color: colors.muted },
  limit: { ...type.note, color: colors.price },
  gap: { flex: 1 },
  button: {
    width: w1(112),
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(20),
    backgroundColor: colors.main,
  },
  label: { fontSize: 15, color: colors.onMain },
})
