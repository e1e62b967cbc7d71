import { StyleSheet, View } from 'react-native'
import { AppText } from '../../component/AppText'
import { SwitchButton } from '../../component/SwitchButton'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import { fen2yuan } from '../../core/utils/money'
import { CheckoutRow } from '../cart/CheckoutRow'
import type { OrderFigures } from './figures'

/** What the delivery costs, or why that is not known. */
const deliveryOf = ({ freight, freightRefusal, provinceCode }: OrderFigures, isWaiting: boolean) => {
  if (!freightRefusal) return [freight.price ? `¥${fen2yuan(freight.price)}` : '包邮', colors.title]
  if (!provinceCode) return ['填写地址后计算', colors.muted]
  return isWaiting ? ['计算中…', colors.muted] : [freightRefusal, colors.danger]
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
  const [delivery, color] = deliveryOf(figures, isWaiting)
  const deductible = member?.allowDeductionBalance ?? 0
  return (
    <View style={styles.card}>
      <CheckoutRow label="商品金额" color={colors.title}>{`¥${fen2yuan(goods)}`}</CheckoutRow>
      {isSent && (
        <CheckoutRow label="运费" color={color}>
          {delivery}
        </CheckoutRow>
      )}
      {shares.length > 0 && (
        <CheckoutRow label="分享优惠" color={colors.price}>{`-¥${fen2yuan(shareDiscount)}`}</CheckoutRow>
      )}
      {member && (
        <CheckoutRow
          label="会员优惠券"
          color={couponDiscount ? colors.price : colors.muted}
          onPress={onCoupons}
        >
          {couponDiscount ? `-¥${fen2yuan(couponDiscount)}` : '选择优惠券'}
        </CheckoutRow>
      )}
      {deductible > 0 && (
        <CheckoutRow label="余额抵扣">
          <AppText style={styles.deductible}>{`可抵 ¥${fen2yuan(deductible)}`}</AppText>
          <SwitchButton state={usesBalance ? 1 : 0} onCheckChangeListener={onBalance} />
        </CheckoutRow>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: w1(12),
    paddingHorizontal: w1(14),
    paddingVertical: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  deductible: { ...type.body, color: colors.muted },
})
