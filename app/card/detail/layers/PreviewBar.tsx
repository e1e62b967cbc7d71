import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { exit } from '../../../core/routing/open'
import type { CardPage } from '../CardPage'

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
      <Press once readsForm onPress={onFirst} style={styles.button}>
        <AppText style={[type.label, { color: colors.text }]}>{labels[0]}</AppText>
      </Press>
      <Press once readsForm onPress={onSecond} style={[styles.button, { backgroundColor: colors.main }]}>
        <AppText style={[type.label, { color: colors.onMain }]}>{labels[1]}</AppText>
      </Press>
    </View>
  )
}

/** Stands under a card that is not saved yet. */
export function PreviewBar({ page }: { page: CardPage }) {
  return <ButtonPair labels={['返回编辑', '保存']} onFirst={exit} onSecond={page.savePreview} />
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
