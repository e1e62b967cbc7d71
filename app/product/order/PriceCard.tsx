import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { StrokeArrowIcon } from '../../component/icons'
import { Press } from '../../component/Press'
import { SwitchButton } from '../../component/SwitchButton'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import type { OrderFigures } from './figures'

function Row({ label, children, onPress }: { label: string; children: ReactNode; onPress?: () => void }) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <AppText style={styles.label}>{label}</AppText>
      {children}
      {onPress && <StrokeArrowIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />}
    </Press>
  )
}

/** What the delivery costs, or why that is not known. */
const freightText = ({ freight, freightRefusal, provinceCode }: OrderFigures, isWaiting: boolean) => {
  if (!freightRefusal)
    return { text: freight.price ? `¥${fen2yuan(freight.price)}` : '包邮', look: type.body }
  if (!provinceCode) return { text: '填写地址后计算', look: styles.none }
  return isWaiting
    ? { text: '计算中…', look: styles.none }
    : { text: freightRefusal, look: [type.body, styles.refused] }
}

interface Props {
  figures: OrderFigures
  /** Some answer is still to come. */
  isWaiting: boolean
  /** Goods that are sent show their freight. */
  isSent: boolean
  onCoupons: () => void
  onBalance: (isUsed: boolean) => void
}

/** What makes up the price of an order. */
export function PriceCard({ figures, isWaiting, isSent, onCoupons, onBalance }: Props) {
  const { goods, shares, shareDiscount, member, couponDiscount, usesBalance } = figures
  const freight = freightText(figures, isWaiting)
  const deductible = member?.allowDeductionBalance ?? 0
  return (
    <View style={styles.card}>
      <Row label="商品金额">
        <AppText style={type.body}>{`¥${fen2yuan(goods)}`}</AppText>
      </Row>
      {isSent && (
        <Row label="运费">
          <AppText style={freight.look}>{freight.text}</AppText>
        </Row>
      )}
      {shares.length > 0 && (
        <Row label="分享优惠">
          <AppText style={styles.saved}>{`-¥${fen2yuan(shareDiscount)}`}</AppText>
        </Row>
      )}
      {member && (
        <Row label="会员优惠券" onPress={onCoupons}>
          <AppText style={couponDiscount ? styles.saved : styles.none}>
            {couponDiscount ? `-¥${fen2yuan(couponDiscount)}` : '选择优惠券'}
          </AppText>
        </Row>
      )}
      {deductible > 0 && (
        <Row label="余额抵扣">
          <AppText style={styles.none}>{`可抵 ¥${fen2yuan(deductible)}`}</AppText>
          <SwitchButton state={usesBalance ? 1 : 0} onCheckChangeListener={onBalance} />
        </Row>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: w1(12),
    paddingHorizontal: w1(14),
    paddingVertical: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  row: { minHeight: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  label: { ...type.body, flex: 1, color: colors.text },
  saved: { ...type.body, color: colors.price },
  none: { ...type.body, color: colors.muted },
  refused: { color: colors.danger },
})
