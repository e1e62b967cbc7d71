import type { ComponentProps } from 'react'
import { GrowingTextInput } from './GrowingTextInput'

interface Props extends Omit<ComponentProps<typeof GrowingTextInput>, 'style'> {
  /** The least height. */
  height?: number
  fontSize?: number
}

/** A bare field of several lines for forms: 20 higher than its text. */
export function AutoGrowTextInput({ height = 40, fontSize = 18, ...input }: Props) {
  return (
    <GrowingTextInput
      {...input}
      style={{ width: '100%', minHeight: height, paddingVertical: 10, fontSize }}
    />
  )
}
