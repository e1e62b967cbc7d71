import { StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { SheetScroll } from '../layout/SheetScroll'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props<T> {
  options: T[]
  /** The list's greatest height. */
  maxHeight?: number
  onClose: () => void
  onChoose: (option: T) => void
}

/** Options that drop down over the view in which it stands. */
export function FilterOptionsPopup<T extends { title: string }>({
  options,
  maxHeight = 300,
  onClose,
  onChoose,
}: Props<T>) {
  return (
    <Press
      accessibilityRole="none"
      accessible={false}
      tabIndex={-1}
      activeOpacity={1}
      onPress={onClose}
      style={[StyleSheet.absoluteFill, styles.backdrop]}
    >
      <SheetScroll style={[styles.list, { maxHeight: w1(maxHeight) }]}>
        {options.map(option => (
          <Press key={option.title} onPress={() => onChoose(option)} style={styles.option}>
            <AppText style={type.label}>{option.title}</AppText>
          </Press>
        ))}
      </SheetScroll>
    </Press>
  )
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.mask },
  list: { flexGrow: 0, backgroundColor: colors.surface },
  option: {
    height: w1(56),
    justifyContent: 'center',
    marginHorizontal: w1(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
})
