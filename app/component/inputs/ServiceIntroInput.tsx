import type { ComponentProps } from 'react'
import { colors } from '../theme'
import { CountedTextInput } from './CountedTextInput'

/** The counted text of the profile and of card messages, in a light frame. */
export function ServiceIntroInput({
  borderColor = colors.faint,
  ...rest
}: ComponentProps<typeof CountedTextInput>) {
  return <CountedTextInput {...rest} borderColor={borderColor} />
}
