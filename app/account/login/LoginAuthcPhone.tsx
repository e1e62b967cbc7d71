import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { userLoginBySteplognin } from '../../core/account/appleLogin'
import { wechatLoginByStepHandler } from '../../core/account/wechatLogin'
import { APP_NAME_STRING } from '../../core/appConstants'
import type { Failure, Success } from '../../core/call'
import { captchaCalls } from '../../core/calls/captchas'
import type { AppleIdentity, WechatIdentity } from '../../core/calls/logins'
import { emit } from '../../core/events'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { User } from '../../core/types/user'
import { phoneString } from '../../core/utils/texts'
import { CaptchaField, type CaptchaFieldHandle } from '../phone/CaptchaField'
import { phoneRefusal } from '../phone/phoneRefusal'
import type { PhoneBinding } from './phoneBinding'

const captchas = service(captchaCalls)

/** Binds the phone number that a WeChat or Apple login needs, and finishes that login. */
export default function LoginAuthcPhone({ data, appleId }: PhoneBinding) {
  const { exitView } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content'>('content')
  const [{ phone, captcha }, change] = useFields({ phone: '', captcha: '' })
  const field = useRef<CaptchaFieldHandle>(null)

  const send = (digits: string, keyNumber: number) =>
    appleId
      ? captchas.getApplePhoneCaptcha(digits, keyNumber, appleId)
      : captchas.getPhoneWechatCaptcha(digits, keyNumber)

  const check = (digits: string, code: string) => {
    const { keyNumber } = field.current!
    return appleId
      ? captchas.applePhoneCaptcha(digits, keyNumber, code, appleId)
      : captchas.validatePhoneWechatCaptcha(digits, keyNumber, code)
  }

  /** Signs in with the number that has passed the check, whatever stands in the field by now. */
  const signIn = (digits: string) => {
    const done: Success<User | null> = (_status, _code, _message, user) => {
      setStatus('content')
      if (!user) return toast(`${appleId ? 'Apple ' : '微信'}登录失败！`)
      emit('LoginLoginAuthcPhone')
      exitView()
    }
    const failed: Failure = () => done(500, '', '', null)
    if (appleId) {
      const { userId, code, token } = data as AppleIdentity
      const record = { appleId: userId, authorizationCode: code, identityToken: token, phone: digits }
      userLoginBySteplognin(record, done, failed)
    } else {
      wechatLoginByStepHandler({ ...(data as WechatIdentity), phone: digits }, done, failed)
    }
  }

  const bind = async () => {
    const digits = phoneString(phone)
    const code = captcha.trim()
    const refusal = phoneRefusal(digits) ?? (code ? null : '请输入验证码！')
    if (refusal) return toast(refusal)
    setStatus('loading')
    const answer = await check(digits, code)
    if (answer.success) return signIn(digits)
    setStatus('content')
    toast(answer.message)
  }

  return (
    <EntryPage status={status} back title="绑定手机">
      <Field
        lead={
          <View style={styles.lead}>
            <AppText style={styles.prefix}>+86</AppText>
          </View>
        }
        value={phone}
        // Another number needs a code of its own.
        onChangeText={text => change({ phone: text, captcha: '' })}
        placeholder="  请输入手机号"
        keyboardType="number-pad"
      />
      <CaptchaField
        ref={field}
        value={captcha}
        onChangeText={text => change({ captcha: text })}
        placeholder="  请输入验证码"
        maxLength={8}
        counterKey="register"
        phone={phone}
        send={send}
        onStatus={setStatus}
      />
      <EntryButton label="绑定手机" onPress={bind} />
      <AppText style={styles.reason}>使用{APP_NAME_STRING}相关服务需要绑定手机</AppText>
    </EntryPage>
  )
}

const styles = StyleSheet.create({
  lead: { paddingRight: w1(12), borderRightWidth: 1, borderColor: colors.line },
  prefix: { ...type.label },
  reason: { ...type.body, fontSize: 13, color: colors.danger, textAlign: 'center' },
})
