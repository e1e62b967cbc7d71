import type { ComponentProps } from 'react'
import type { TextStyle } from 'react-native'
import { AppTextInput } from './AppTextInput'

/** The phone lets a field of several lines grow by itself; the browser has to be told. */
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
