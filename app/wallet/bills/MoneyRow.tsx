import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { isNormalStatus } from './billTexts'

interface Props {
  icon: ReactNode
  title?: string
  titleLines?: number
  time: string
  amount: string
  amountColor?: string
  /** The text under the amount. */
  state?: string
  stateColor?: string
  onPress?: () => void
}

export const statusColor = (status?: number): string => (isNormalStatus(status) ? colors.hint : colors.danger)

/** A row of any list of money: bills, withdrawals, incomes. */
export function MoneyRow({
  icon,
  title,
  titleLines = 1,
  time,
  amount,
  amountColor = colors.title,
  state,
  stateColor = colors.hint,
  onPress,
}: Props) {
  return (
    <Press onPress={onPress} style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={titleLines} style={styles.title}>
            {title}
          </AppText>
          <AppText style={[type.title, { color: amountColor }]}>{amount}</AppText>
        </View>
        <View style={styles.line}>
          <AppText style={styles.time}>{time}</AppText>
          <AppText style={[type.note, { color: stateColor }]}>{state}</AppText>
        </View>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingLeft: w1(16),
    backgroundColor: colors.surface,
  },
  texts: {
    flex: 1,
    gap: w1(4),
    paddingVertical: w1(14),
    paddingRight: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: w1(12) },
  title: { ...type.body, flex: 1 },
  time: { ...type.note, color: colors.hint },
})
