import type { ComponentProps } from 'react'
import { colors } from '../theme'
import { CountedTextInput } from './CountedTextInput'

/** The counted text of the profile and of card messages: the counter has the colour of the frame. */
export function ServiceIntroInput({
  borderColor = colors.faint,
  ...rest
}: ComponentProps<typeof CountedTextInput>) {
  return <CountedTextInput {...rest} borderColor={borderColor} counterColor={borderColor} />
}
