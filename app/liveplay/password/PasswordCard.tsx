import { DialogCard } from '../../component/dialogs/DialogCard'
import { DialogField } from '../../component/dialogs/DialogField'
import { service } from '../../core/service'
import { liveCalls, WRONG_PASSWORD } from '../calls'

const { checkChatroomPassword } = service(liveCalls)

interface Props {
  /** The user id of the room's owner. */
  userId: string
  title?: string
  placeholder?: string
  cancelText: string
  text: string
  onChangeText: (text: string) => void
  onAccepted: (password: string) => void
  onRefused: (reason: string) => void
  onCancel: () => void
}

/** Asks for the password of a private room. The platform checks it. */
export function PasswordCard(props: Props) {
  const { userId, title = '房间密码', placeholder = '请输入3~6位密码', cancelText, text, onRefused } = props
  const check = async () => {
    if (!text) return onRefused('密码不能为空')
    const { success, resultCode, message } = await checkChatroomPassword({ userId, password: text })
    if (success) props.onAccepted(text)
    else onRefused(resultCode === WRONG_PASSWORD ? '密码错误，请重新输入' : message)
  }
  return (
    <DialogCard
      title={title}
      guard={500}
      buttons={[
        { label: cancelText, onPress: props.onCancel },
        { label: '确定', onPress: check },
      ]}
    >
      <DialogField
        value={text}
        placeholder={placeholder}
        maxLength={6}
        keyboardType="number-pad"
        onChangeText={props.onChangeText}
      />
    </DialogCard>
  )
}
