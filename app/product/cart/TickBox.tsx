import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'

interface Props {
  label: string
  ticked: boolean
  /** Without it the box cannot be ticked. */
  onPress?: () => void
  children?: ReactNode
}

/** The round box before a line, a store, or the whole cart. */
export function TickBox({ label, ticked, onPress, children }: Props) {
  return (
    <Press
      guard={0}
      onPress={onPress}
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      accessibilityState={{ checked: ticked }}
      aria-checked={ticked}
      style={styles.area}
    >
      <SelectedMark size={w1(18)} selected={ticked} />
      {children}
    </Press>
  )
}

const styles = StyleSheet.create({
  area: {
    minWidth: w1(40),
    minHeight: w1(40),
    paddingLeft: w1(12),
    paddingRight: w1(10),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
  },
})
