import { useState } from 'react'
import { DialogCard } from '../../../component/dialogs/DialogCard'
import { DialogField } from '../../../component/dialogs/DialogField'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'

const LONGEST = 25

interface Props {
  initial: string
  onClose: () => void
  onConfirm: (text: string) => void
}

/** Asks for the text of one value. It stands in an `InputPopup`. */
export function ValueDialog({ initial, onClose, onConfirm }: Props) {
  const [text, setText] = useState(initial)
  return (
    <DialogCard
      banner
      title="自定义"
      guard={500}
      onClose={onClose}
      buttons={[{ label: '确定', onPress: () => onConfirm(text) }]}
    >
      <DialogField value={text} placeholder="请输入" maxLength={LONGEST} onChangeText={setText} />
      <AppText style={[type.note, { color: colors.hint, textAlign: 'right' }]}>
        {`当前已经输入${text.length}/${LONGEST}`}
      </AppText>
    </DialogCard>
  )
}
