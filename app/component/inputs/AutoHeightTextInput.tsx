import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { colors, radius } from '../theme'
import { GrowingTextInput } from './GrowingTextInput'

interface Props extends ComponentProps<typeof GrowingTextInput> {
  minHeight?: number
  borderWidth?: number
  borderColor?: string
  borderRadius?: number
  backgroundColor?: string
}

/** A framed field of several lines that grows with its text. */
export function AutoHeightTextInput({
  minHeight = 98,
  borderWidth = 1,
  borderColor = colors.faint,
  borderRadius = radius.control,
  backgroundColor = colors.page,
  maxLength = 100,
  style = styles.text,
  ...input
}: Props) {
  const frame = { minHeight, borderWidth, borderColor, borderRadius, backgroundColor }
  return <GrowingTextInput {...input} maxLength={maxLength} style={[style, frame]} />
}

const styles = StyleSheet.create({ text: { padding: 8, fontSize: 14, lineHeight: 20 } })
