import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TextButton } from '../../component/buttons/TextButton'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { gated } from '../../component/states/LoginGate'
import { accountCalls } from '../../core/calls/accounts'
import { emit } from '../../core/events'
import { useListen } from '../../core/hooks/lifetime'
import { useUser } from '../../core/hooks/useData'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import { hiddenString, phoneString } from '../../core/utils/texts'
import { CaptchaField, type CaptchaFieldHandle } from './CaptchaField'
import { phoneRefusal } from './phoneRefusal'

const { phoneChangeCaptcha, changePhone } = service(accountCalls)

/** Gives the account a phone number, or another one. */
export default gated(function MineAuthcPhone() {
  const { exitView } = useScreen()
  const present = useUser()?.phone
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [{ phone, captcha }, change] = useFields({ phone: '', captcha: '' })
  const field = useRef<CaptchaFieldHandle>(null)
  useListen('phoneNoneChange', exitView)

  const bind = async () => {
    const digits = phoneString(phone)
    const code = captcha.trim()
    const refusal = phoneRefusal(digits) ?? (code ? null : '请输入验证码！')
    if (refusal) return toast(refusal)
    setStatus('loading')
    const { success, message } = await changePhone(digits, field.current!.keyNumber, code)
    setStatus('content')
    if (!success) return toast(message)
    if (d.user) await save('user', { ...d.user, phone: digits })
    d.certPhoneStatus = 1
    toast('手机认证成功')
    emit('phoneChange')
    exitView()
  }

  return (
    <EntryPage
      status={status}
      back
      heading={present ? '更换手机号码' : '手机认证'}
      hint={present ? `当前手机号 ${hiddenString(present, 3, 4)}` : '认证后可以用手机号登录，并使用全部服务'}
    >
      <Field
        value={phone}
        // Another number needs a code of its own.
        onChangeText={text => change({ phone: text, captcha: '' })}
        placeholder={present ? '请输入新手机号' : '请输入手机号'}
        keyboardType="number-pad"
      />
      <CaptchaField
        ref={field}
        value={captcha}
        onChangeText={text => change({ captcha: text })}
        maxLength={8}
        counterKey="phone"
        phone={phone}
        send={phoneChangeCaptcha}
        onStatus={setStatus}
      />
      <EntryButton label={present ? '更换' : '认证'} onPress={bind} />
      {Boolean(present) && (
        <View style={styles.unbind}>
          <TextButton label="解绑当前手机号" onPress={() => open('MineAuthcPhoneUnbinding')} />
        </View>
      )}
    </EntryPage>
  )
})

const styles = StyleSheet.create({ unbind: { alignItems: 'center' } })
