import { DialogCard } from '../../component/dialogs/DialogCard'
import { DialogField } from '../../component/dialogs/DialogField'
import { useScreen } from '../../core/hooks/useScreen'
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
  const { latest } = useScreen()
  const check = async () => {
    if (!text) return onRefused('密码不能为空')
    const answer = await latest(checkChatroomPassword({ userId, password: text }))
    // Whoever has closed the card meanwhile does not want to enter any more.
    if (!answer) return
    if (answer.success) props.onAccepted(text)
    else onRefused(answer.resultCode === WRONG_PASSWORD ? '密码错误，请重新输入' : answer.message)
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
