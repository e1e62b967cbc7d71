import type { ComponentProps } from 'react'
import type { TextStyle } from 'react-native'
import { AppTextInput } from './AppTextInput'

/** On the phone a multiline input grows by itself; in the browser this CSS property does it. */
const growing = { fieldSizing: 'content' } as TextStyle

/** A field of several lines that is as high as its text. Its style sets the least height. */
export function GrowingTextInput({ style, ...input }: ComponentProps<typeof AppTextInput>) {
  return (
    <AppTextInput
      textAlignVertical="top"
      {...input}
      multiline
      allowFontScaling={false}
      style={[style, growing]}
    />
  )
}
