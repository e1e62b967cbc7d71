import { useState } from 'react'
import { DialogCard } from './DialogCard'
import { DialogField } from './DialogField'
import { InputPopup } from './InputPopup'

const veilColor = '#00000099'

interface Props {
  showoPopup?: boolean
  title?: string
  placeholder?: string
  maxLength?: number
  /** Receives the text as typed. The parent closes the dialog. */
  confirmButton?: (text: string) => void
  cancelButton?: () => void
}

/** Asks for one line of text; it is empty each time it opens, and only its parent closes it. */
export function InputDialog({ showoPopup = false, ...card }: Props) {
  return (
    <InputPopup visible={showoPopup} onClose={() => {}} backgroundColor={veilColor}>
      <Card {...card} />
    </InputPopup>
  )
}

function Card({
  title = '标题',
  placeholder = '请输入',
  maxLength = 30,
  confirmButton,
  cancelButton,
}: Omit<Props, 'showoPopup'>) {
  const [text, setText] = useState('')
  return (
    <DialogCard
      title={title}
      // The dialog stays open when its parent refuses the text.
      guard={1000}
      buttons={[
        { label: '取消', onPress: () => cancelButton?.() },
        { label: '确定', onPress: () => confirmButton?.(text) },
      ]}
    >
      <DialogField value={text} placeholder={placeholder} maxLength={maxLength} onChangeText={setText} />
    </DialogCard>
  )
}
