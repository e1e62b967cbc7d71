import { useState } from 'react'
import { InputPopup } from '../../component/dialogs/InputPopup'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { look, onVideo } from '../room/look'
import { PasswordCard } from './PasswordCard'

interface Props {
  userId: string
  visible: boolean
  determine: (password: string) => void
  exitLive: () => void
}

/** Covers a private room until its password is given. */
export function LiveRoomPasswordDialog({ userId, visible, determine, exitLive }: Props) {
  const [text, setText] = useState('')
  const [error, setError] = useState('')
  return (
    <InputPopup visible={visible} onClose={exitLive} backgroundColor={onVideo.ground}>
      <PasswordCard
        userId={userId}
        cancelText="取消"
        text={text}
        onChangeText={setText}
        onAccepted={determine}
        onRefused={reason => setError(`${reason}!`)}
        onCancel={exitLive}
      />
      <AppText style={[look.body, { height: w1(40), paddingTop: w1(16) }]}>{error}</AppText>
    </InputPopup>
  )
}
