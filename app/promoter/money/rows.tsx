import Clock from 'lucide-react-native/icons/clock'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import type { PromoterIncomeItem } from '../../wallet/promoterIncomeCalls'
import { common, Pill } from '../parts'
import type { PromotionBill } from '../types'
import { countdownText, periodText, type TIME_TYPES, unIncomeStatusText } from './moneyTexts'

export function BillRow({ bill }: { bill: PromotionBill }) {
  return (
    <View style={styles.row}>
      <AppText style={styles.amount}>{`${fen2yuan(bill.promoterIncome)}(元)`}</AppText>
      <View style={common.row}>
        <AppText style={[type.body, { color: colors.text }]}>{`类型：${bill.payTypeName}`}</AppText>
        <AppText style={common.note}>{periodText(bill.type)}</AppText>
      </View>
    </View>
  )
}

export function RewardRow({
  reward,
  timeType,
}: {
  reward: PromoterIncomeItem
  timeType: (typeof TIME_TYPES)[number]
}) {
  const time = reward[timeType.field]
  const countdown = countdownText(reward, Date.now())
  return (
    <View style={styles.row}>
      <View style={common.row}>
        <AppText numberOfLines={1} style={[type.strong, common.fill]}>
          {reward.name}
        </AppText>
        <AppText style={styles.amount}>{`¥${reward.income ? fen2yuan(reward.income, true) : 0}`}</AppText>
      </View>
      {time ? (
        <AppText style={common.note}>{`${timeType.name} ${format(time, 'YYYY.MM.DD')}`}</AppText>
      ) : null}
      <View style={common.row}>
        <Pill text={reward.statusName} {...unIncomeStatusText(reward.status)} />
        {Boolean(countdown) && (
          <Pill
            text={countdown}
            color={colors.muted}
            background={colors.sunken}
            icon={<Clock size={w1(10)} color={colors.muted} />}
          />
        )}
      </View>
      {Boolean(reward.waitDetail) && (
        <View style={styles.detail}>
          <AppText numberOfLines={2} style={common.note}>
            {reward.waitDetail}
          </AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: w1(16),
    paddingVertical: w1(13),
    gap: w1(6),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  amount: { ...type.title, color: colors.price },
  detail: { marginTop: w1(2), padding: w1(8), borderRadius: radius.tag, backgroundColor: colors.page },
})
