import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { RecordIcon } from './RecordIcon'
import type { RecordFacts } from './recordRows'

export function RecordRow({ facts, onPress }: { facts: RecordFacts; onPress: () => void }) {
  return (
    <Press onPress={onPress} style={styles.row}>
      <RecordIcon icon={facts.icon} size={w1(28)} />
      <View style={styles.rest}>
        <View style={styles.texts}>
          {Boolean(facts.description) && <AppText style={styles.description}>{facts.description}</AppText>}
          <AppText style={styles.time}>{facts.time}</AppText>
        </View>
        <AppText style={styles.amount}>{facts.sign + facts.amount}</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  rest: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: w1(60),
    paddingVertical: w1(8),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  texts: { flex: 1, gap: w1(4) },
  description: { ...type.note, color: colors.text },
  time: { fontSize: 11, color: colors.hint },
  amount: { ...type.label, fontWeight: '500', color: colors.text },
})
