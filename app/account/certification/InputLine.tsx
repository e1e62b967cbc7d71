import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { AppTextInput } from '../../component/inputs/AppTextInput'
import { colors } from '../../component/theme'
import { Line } from './CertificationSection'

interface Props extends Omit<ComponentProps<typeof AppTextInput>, 'style'> {
  label: string
  note?: ReactNode
  last?: boolean
  /** Stand at the right of the input. */
  children?: ReactNode
}

/** A line of a section whose value the user types. */
export function InputLine({ label, note, last, children, ...input }: Props) {
  return (
    <Line label={label} note={note} last={last}>
      <AppTextInput maxLength={20} placeholderTextColor={colors.faint} {...input} style={styles.input} />
      {children}
    </Line>
  )
}

const styles = StyleSheet.create({
  input: { flex: 1, minWidth: 0, height: '100%', fontSize: 14, textAlign: 'right', color: colors.text },
})
