import { useState } from 'react'
import { InputPopup } from '../../component/dialogs/InputPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { look, roomColors } from '../room/look'
import { PasswordCard } from './PasswordCard'

interface Props {
  userId: string
  visible: boolean
  onAccepted: (password: string) => void
  onCancel: () => void
}

/** Covers a private room until the viewer has entered its password. */
export function LiveRoomPasswordDialog({ userId, visible, onAccepted, onCancel }: Props) {
  const [text, setText] = useState('')
  const [error, setError] = useState('')
  return (
    <InputPopup visible={visible} onClose={onCancel} backgroundColor={roomColors.ground}>
      <PasswordCard
        userId={userId}
        cancelText="取消"
        text={text}
        onChangeText={setText}
        onAccepted={onAccepted}
        onRefused={reason => setError(`${reason}!`)}
        onCancel={onCancel}
      />
      <AppText style={[look.body, { height: w1(40), paddingTop: w1(16) }]}>{error}</AppText>
    </InputPopup>
  )
}
