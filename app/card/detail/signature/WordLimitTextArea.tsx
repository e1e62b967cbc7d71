import type { ComponentProps } from 'react'
import { CountedTextInput } from '../../../component/inputs/CountedTextInput'

/** The counted input of signatures and card messages. */
export function WordLimitTextArea(props: ComponentProps<typeof CountedTextInput>) {
  return (
    <CountedTextInput placeholderString="请文明填写，勿含任何涉及政治、暴力、色情、侮辱等信息" {...props} />
  )
}
