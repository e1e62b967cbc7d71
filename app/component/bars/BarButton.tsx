import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  onPress: () => void
  /** Milliseconds in which further taps are ignored; 0 for a toggle. */
  guard?: number
  /** The accessibility label of a button without text. */
  label?: string
  /** For what sends nothing: works while a picture of the form uploads. */
  duringUpload?: boolean
  /** A text or a view. */
  children: ReactNode
}

/** A button at an end of a title bar. */
export function BarButton({ onPress, guard, label, duringUpload, children }: Props) {
  return (
    <Press
      once
      readsForm
      duringUpload={duringUpload}
      onPress={onPress}
      guard={guard}
      accessibilityLabel={label}
      style={styles.area}
    >
      {typeof children === 'string' ? <AppText style={styles.label}>{children}</AppText> : children}
    </Press>
  )
}

const styles = StyleSheet.create({
  area: { height: '100%', paddingHorizontal: w1(16), justifyContent: 'center' },
  label: { ...type.body, color: colors.text },
})
