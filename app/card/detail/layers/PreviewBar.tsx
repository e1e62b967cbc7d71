import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'

/** Two buttons side by side; the second is the main one. */
export function ButtonPair({
  labels,
  onFirst,
  onSecond,
}: {
  labels: [string, string]
  onFirst: () => void
  onSecond: () => void
}) {
  return (
    <View style={styles.bar}>
      <Press onPress={onFirst} style={styles.button}>
        <AppText style={[type.label, { color: colors.text }]}>{labels[0]}</AppText>
      </Press>
      <Press onPress={onSecond} style={[styles.button, { backgroundColor: colors.main }]}>
        <AppText style={[type.label, { color: colors.onMain }]}>{labels[1]}</AppText>
      </Press>
    </View>
  )
}

export function PreviewBar({ onBack, onSave }: { onBack: () => void; onSave: () => void }) {
  return <ButtonPair labels={['返回编辑', '保存']} onFirst={onBack} onSecond={onSave} />
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: w1(12),
    paddingHorizontal: w1(16),
    paddingVertical: w1(10),
    backgroundColor: colors.surface,
  },
  button: {
    flex: 1,
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
})
