import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { RecordIcon } from './RecordIcon'
import type { RecordFacts } from './recordRows'

/** One record, on a screen of its own. */
export function RecordCard({ facts }: { facts: RecordFacts }) {
  const lines = [['变动时间', facts.time], ...(facts.couponName ? [['使 用 券', facts.couponName]] : [])]
  return (
    <View style={styles.card}>
      <RecordIcon icon={facts.icon} size={w1(40)} />
      <AppText style={styles.text}>{facts.description}</AppText>
      <AppText style={styles.amount}>{facts.sign + facts.amount}</AppText>
      <View style={styles.lines}>
        {lines.map(([label, value]) => (
          <View key={label} style={styles.line}>
            <AppText style={styles.label}>{label}</AppText>
            <AppText style={styles.text}>{value}</AppText>
          </View>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: w1(235),
    margin: pageMargin,
    paddingTop: w1(32),
    paddingHorizontal: w1(10),
    alignItems: 'center',
    gap: w1(8),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  text: { ...type.note, color: colors.text },
  amount: { fontSize: 22, fontWeight: '500', color: colors.text },
  lines: {
    flexGrow: 1,
    alignSelf: 'stretch',
    justifyContent: 'center',
    gap: w1(8),
    marginTop: w1(15),
    padding: w1(14),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.line,
  },
  line: { flexDirection: 'row', gap: w1(32) },
  label: { ...type.note, minWidth: w1(50), color: colors.hint },
})
