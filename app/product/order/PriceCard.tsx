import { StyleSheet } from 'react-native'
import { SwitchButton } from '../../component/inputs/SwitchButton'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { fen2yuan, minusYuan } from '../../core/utils/money'
import { CheckoutRow } from '../cart/CheckoutRow'
import { FreightRow } from './FreightRow'
import type { OrderFigures } from './figures'
import { OrderPageCard } from './OrderPage'

interface Props {
  figures: OrderFigures
  /** Part of the price is being loaded. */
  isWaiting: boolean
  /** Whether the goods are sent, so that there is a row for the freight. */
  isSent: boolean
  onCoupons: () => void
  onBalance: (isUsed: boolean) => void
}

/** What makes up the price of an order. */
export function PriceCard({ figures, isWaiting, isSent, onCoupons, onBalance }: Props) {
  const { goods, shares, shareDiscount, member, couponDiscount, usesBalance } = figures
  const deductible = member?.allowDeductionBalance ?? 0
  return (
    <OrderPageCard>
      <CheckoutRow label="商品金额" color={colors.title}>{`¥${fen2yuan(goods)}`}</CheckoutRow>
      {isSent && (
        <FreightRow
          freight={figures.freight}
          refusal={figures.freightRefusal}
          hasAddress={Boolean(figures.provinceCode)}
          isWaiting={isWaiting}
        />
      )}
      {shares.length > 0 && (
        <CheckoutRow label="分享优惠" color={colors.price}>
          {minusYuan(shareDiscount)}
        </CheckoutRow>
      )}
      {member && (
        <CheckoutRow
          label="会员优惠券"
          color={couponDiscount ? colors.price : colors.muted}
          onPress={onCoupons}
        >
          {couponDiscount ? minusYuan(couponDiscount) : '选择优惠券'}
        </CheckoutRow>
      )}
      {deductible > 0 && (
        <CheckoutRow label="预充值抵扣">
          <AppText style={styles.deductible}>{`可抵 ¥${fen2yuan(deductible)}`}</AppText>
          <SwitchButton label="预充值抵扣" state={usesBalance ? 1 : 0} onCheckChangeListener={onBalance} />
        </CheckoutRow>
      )}
    </OrderPageCard>
  )
}

const styles = StyleSheet.create({
  deductible: { ...type.body, color: colors.muted },
})
