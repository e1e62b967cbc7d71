import { useState } from 'react'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { gated } from '../../component/states/LoginGate'
import { keepUser } from '../../core/account/keepUser'
import { accountCalls } from '../../core/calls/accounts'
import { emit } from '../../core/events'
import { useUser } from '../../core/hooks/useData'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import { hiddenString } from '../../core/utils/texts'
import { CaptchaField } from './CaptchaField'

const { phoneUnbindCaptcha, unbindPhone } = service(accountCalls)

/** Takes the phone number away from the account. The next login, by WeChat or Apple, asks for one. */
export default gated(function MineAuthcPhoneUnbinding() {
  const { exitView } = useScreen()
  const phone = useUser()?.phone
  const { status, during } = useLoading()
  const [captcha, setCaptcha] = useState('')

  const unbind = async (code: string) => {
    const { success, message } = await during(unbindPhone(code))
    if (!success) return toast(message)
    if (d.user) await keepUser({ ...d.user, phone: '' })
    toast('手机号已解绑')
    exitView()
    emit('phoneNoneChange')
  }

  const submit = () => {
    if (status === 'loading') return
    const code = captcha.trim()
    if (!code) return toast('请输入验证码！')
    AlertDialog('提示', '解绑后，下次登录需要绑定手机号，是否继续', () => unbind(code))
  }

  return (
    <EntryPage status={status} back heading="解绑手机号" hint={`验证码将发送至 ${hiddenString(phone, 3, 4)}`}>
      <CaptchaField
        value={captcha}
        onChangeText={setCaptcha}
        maxLength={8}
        counterKey="phone"
        send={() => phoneUnbindCaptcha()}
        returnsAfterRefusal
        during={during}
        onSubmitEditing={submit}
      />
      <EntryButton label="解绑" onPress={submit} />
    </EntryPage>
  )
})
