import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'

export interface BottomButton {
  label: string
  /** Outlined instead of filled. */
  isSecondary?: boolean
  onPress: () => void
}

/** The `foot` of a page whose buttons share its width. */
export function BottomButtons({ buttons }: { buttons: (BottomButton | false)[] }) {
  const shown = buttons.filter(button => button !== false)
  if (!shown.length) return null
  return (
    <PageFoot style={styles.bar}>
      {shown.map(({ label, isSecondary, onPress }) => (
        <Press key={label} onPress={onPress} style={[styles.button, !isSecondary && styles.main]}>
          <AppText style={[type.label, { color: isSecondary ? colors.main : colors.onMain }]}>
            {label}
          </AppText>
        </Press>
      ))}
    </PageFoot>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: w1(16), paddingHorizontal: w1(16), paddingVertical: w1(12) },
  button: {
    flex: 1,
    height: w1(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.pill,
  },
  main: { backgroundColor: colors.main },
})
