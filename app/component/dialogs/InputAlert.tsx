import { type Ref, useImperativeHandle, useState } from 'react'
import { DialogCard } from './DialogCard'
import { DialogField } from './DialogField'
import { InputPopup } from './InputPopup'

const veilColor = '#8F8F8F70'

export interface InputAlertHandle {
  /** Sets the text, and opens the dialog, or closes it if it is open. */
  showInput(text?: string): void
}

interface Props {
  ref?: Ref<InputAlertHandle>
  title?: string
  placeholder?: string
  /** Receives the text as typed. */
  onPressSure?: (text: string) => void
  maxLength?: number
  bShowMaxLength?: boolean
}

/** Asks for one line of text. Its parent opens it with `showInput`. */
export function InputAlert({
  ref,
  title = '标题',
  placeholder = '请输入',
  onPressSure,
  maxLength = 100,
  bShowMaxLength = false,
}: Props) {
  const [isOpen, setOpen] = useState(false)
  const [text, setText] = useState('')
  useImperativeHandle(ref, () => ({
    showInput(start = '') {
      setText(start)
      setOpen(wasOpen => !wasOpen)
    },
  }))

  const hide = () => setOpen(false)
  const sure = () => {
    hide()
    onPressSure?.(text)
  }

  return (
    <InputPopup visible={isOpen} onClose={hide} backgroundColor={veilColor}>
      <DialogCard
        title={title}
        buttons={[
          { label: '取消', onPress: hide },
          { label: '确定', onPress: sure },
        ]}
      >
        <DialogField
          value={text}
          placeholder={placeholder}
          maxLength={maxLength}
          counted={bShowMaxLength}
          onChangeText={setText}
        />
      </DialogCard>
    </InputPopup>
  )
}
