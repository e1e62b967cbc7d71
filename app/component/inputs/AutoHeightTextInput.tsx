import type { ComponentProps } from 'react'
import { colors, radius } from '../theme'
import { GrowingTextInput } from './GrowingTextInput'

interface Props extends ComponentProps<typeof GrowingTextInput> {
  minHeight?: number
  borderWidth?: number
  borderColor?: string
  borderRadius?: number
  backgroundColor?: string
}

/** The text of a framed field. */
export const framedText = { padding: 8, fontSize: 14, lineHeight: 20 }

/** A framed field of several lines that grows with its text. */
export function AutoHeightTextInput({
  minHeight = 98,
  borderWidth = 1,
  borderColor = colors.faint,
  borderRadius = radius.control,
  backgroundColor = colors.page,
  maxLength = 100,
  style = framedText,
  ...input
}: Props) {
  const frame = { minHeight, borderWidth, borderColor, borderRadius, backgroundColor }
  return <GrowingTextInput {...input} maxLength={maxLength} style={[style, frame]} />
}
