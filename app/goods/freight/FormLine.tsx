import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { rowWindow } from '../../core/pressGuard'

/** For all provinces of the form: one that goes from a card moves those of the next card, too. */
export const provinceRows = rowWindow()

interface Props {
  title: string
  /** The first line of its card. */
  isHeading?: boolean
  note?: string
  /** Links at the right end, by their labels. */
  actions?: Record<string, () => void>
  children?: ReactNode
}

/** A line of the template editor with links at its end. */
export function FormLine({ title, isHeading, note, actions = {}, children }: Props) {
  return (
    <View style={styles.line}>
      <AppText style={isHeading ? type.title : type.body}>{title}</AppText>
      <AppText numberOfLines={2} style={styles.note}>
        {note}
      </AppText>
      {Object.entries(actions).map(([label, onPress], index) => (
        <Press
          key={label}
          guard={300}
          rows={isHeading ? undefined : provinceRows}
          hitSlop={w1(6)}
          onPress={onPress}
          style={index > 0 && styles.split}
        >
          <AppText style={styles.link}>{label}</AppText>
        </Press>
      ))}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(10),
    paddingHorizontal: w1(16),
  },
  note: { ...type.note, flex: 1, color: colors.muted },
  split: { paddingLeft: w1(10), borderLeftWidth: 1, borderColor: colors.line },
  link: { ...type.body, color: colors.main },
})
