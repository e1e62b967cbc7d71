import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { SelectedMark } from '../inputs/SelectedMark'
import { w1 } from '../screenScale'

interface Props {
  /** Accessibility label of the tick. */
  label: string
  isSelected: boolean
  /** Without it the row has no tick. */
  onToggle?: () => void
  /** The card, with a margin of 12 under it. */
  children: ReactNode
}

/** A card of a list with a tick at its left, where several can be chosen. */
export function SelectableRow({ label, isSelected, onToggle, children }: Props) {
  return (
    <View style={styles.row}>
      {onToggle && (
        <Press
          guard={0}
          role="checkbox"
          aria-checked={isSelected}
          accessibilityLabel={label}
          hitSlop={{ right: w1(16) }}
          onPress={onToggle}
          style={styles.tick}
        >
          <SelectedMark size={w1(20)} selected={isSelected} />
        </Press>
      )}
      <View style={styles.card}>{children}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tick: { justifyContent: 'center', paddingLeft: w1(16), paddingBottom: w1(12) },
  card: { flex: 1 },
})
