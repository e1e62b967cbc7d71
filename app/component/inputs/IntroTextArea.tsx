import type { ComponentProps } from 'react'
import { CountedTextInput } from './CountedTextInput'

interface Props extends Omit<ComponentProps<typeof CountedTextInput>, 'value'> {
  contentSrc?: string
}

/** The counted text of the card editor. */
export function IntroTextArea({ contentSrc, ...rest }: Props) {
  return <CountedTextInput {...rest} value={contentSrc} />
}
