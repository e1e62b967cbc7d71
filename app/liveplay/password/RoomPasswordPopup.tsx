import { useState } from 'react'
import { InputPopup } from '../../component/dialogs/InputPopup'
import { colors } from '../../component/theme'
import type { RoomPassword } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import { PasswordCard } from './PasswordCard'

/** Asks for the password of a private room above all screens, and then opens the room. */
export function RoomPasswordPopup() {
  const [room, setRoom] = useState<RoomPassword | null>(null)
  const [text, setText] = useState('')
  useListen('showAlertInputPopups', setRoom)
  if (!room) return null
  const { item, shareData, userId, code, title, placeholder } = room
  const close = () => setRoom(null)
  const enter = (password: string) => {
    close()
    setText('')
    openView('LivePalyRoomView', { data: item, shareData, userId, code, password })
  }
  return (
    <InputPopup visible onClose={close} backgroundColor={colors.mask}>
      <PasswordCard
        userId={userId}
        title={title || '标题'}
        placeholder={placeholder || '请输入'}
        cancelText="忽略"
        text={text}
        onChangeText={setText}
        onAccepted={enter}
        onRefused={toast}
        onCancel={close}
      />
    </InputPopup>
  )
}
