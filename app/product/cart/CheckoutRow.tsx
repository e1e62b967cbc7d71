import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'

interface Props {
  label: string
  icon?: ReactNode
  /** A text, drawn in `color`, or a view. */
  children: ReactNode
  color?: string
  /** Draws an arrow at the end of the row. */
  onPress?: () => void
}

/** A label at the left, an amount or a choice at the right. */
export function CheckoutRow({ label, icon, children, color = colors.text, onPress }: Props) {
  return (
    <Press onPress={onPress} guard={2000} style={[styles.row, onPress && styles.choice]}>
      {icon}
      <AppText style={styles.label}>{label}</AppText>
      {typeof children === 'string' ? <AppText style={[type.body, { color }]}>{children}</AppText> : children}
      {onPress && <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: w1(32), flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  choice: { minHeight: w1(44) },
  label: { ...type.body, flex: 1, color: colors.muted },
})
