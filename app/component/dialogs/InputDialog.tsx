import { useState } from 'react'
import { DialogCard } from './DialogCard'
import { DialogField } from './DialogField'
import { InputPopup } from './InputPopup'

const veilColor = '#00000099'

interface Props {
  visible?: boolean
  title?: string
  placeholder?: string
  maxLength?: number
  /** Receives the text as typed. The parent closes the dialog. */
  onConfirm?: (text: string) => void
  onCancel?: () => void
}

/** Asks for one line of text; it is empty each time it opens, and only its parent closes it. */
export function InputDialog({ visible = false, ...card }: Props) {
  return (
    <InputPopup visible={visible} onClose={() => {}} backgroundColor={veilColor}>
      <Card {...card} />
    </InputPopup>
  )
}

function Card({
  title = '标题',
  placeholder = '请输入',
  maxLength = 30,
  onConfirm,
  onCancel,
}: Omit<Props, 'visible'>) {
  const [text, setText] = useState('')
  return (
    <DialogCard
      title={title}
      // The dialog stays open when its parent refuses the text.
      guard={1000}
      buttons={[
        { label: '取消', onPress: () => onCancel?.() },
        { label: '确定', onPress: () => onConfirm?.(text) },
      ]}
    >
      <DialogField value={text} placeholder={placeholder} maxLength={maxLength} onChangeText={setText} />
    </DialogCard>
  )
}
