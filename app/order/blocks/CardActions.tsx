import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  actions: { text: string; onPress: () => void }[]
}

/** What can be done with the text of a card, side by side at its foot. */
export function CardActions({ actions }: Props) {
  return (
    <View style={styles.row}>
      {actions.map(({ text, onPress }, i) => (
        <Press key={text} guard={2000} onPress={onPress} style={[styles.action, i > 0 && styles.further]}>
          <AppText style={styles.text}>{text}</AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: -w1(14),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  action: { flex: 1, height: w1(42), alignItems: 'center', justifyContent: 'center' },
  further: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  text: { ...type.body, color: colors.main },
})
