import { StyleSheet, View } from 'react-native'
import { EntryPage } from '../../component/form/EntryPage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { userLoginBySteplognin } from '../../core/account/appleLogin'
import { wechatLoginByStepHandler } from '../../core/account/wechatLogin'
import { whyFailed } from '../../core/answer'
import { APP_NAME_STRING } from '../../core/appConstants'
import { captchaCalls } from '../../core/calls/captchas'
import type { AppleIdentity, WechatIdentity } from '../../core/calls/logins'
import { emit } from '../../core/events'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { PhoneCodeForm } from '../phone/PhoneCodeForm'
import type { PhoneBinding } from './phoneBinding'

const captchas = service(captchaCalls)

/** Binds the phone number that a WeChat or Apple login needs, and finishes that login. */
export default function LoginAuthcPhone({ data, appleId }: PhoneBinding) {
  const { exitView } = useScreen()
  const { status, during } = useLoading()

  const send = (phone: string, keyNumber: number) =>
    appleId
      ? captchas.getApplePhoneCaptcha(phone, keyNumber, appleId)
      : captchas.getPhoneWechatCaptcha(phone, keyNumber)

  const check = (phone: string, captcha: string, keyNumber: number) =>
    appleId
      ? captchas.applePhoneCaptcha({ phone, keyNumber, captcha, appleId })
      : captchas.validatePhoneWechatCaptcha(phone, keyNumber, captcha)

  const signIn = (phone: string) => {
    if (!appleId) return wechatLoginByStepHandler({ ...(data as WechatIdentity), phone })
    const { userId, code, token } = data as AppleIdentity
    return userLoginBySteplognin({ appleId: userId, authorizationCode: code, identityToken: token, phone })
  }

  const bind = async (phone: string, captcha: string, keyNumber: number) => {
    if (status === 'loading') return
    const checked = await during(check(phone, captcha, keyNumber))
    if (!checked.success) return toast(checked.message)
    const entered = await during(signIn(phone))
    const reason = entered?.success ? '' : whyFailed(entered?.message)
    if (reason || !entered?.data) return toast(`${appleId ? 'Apple ' : '微信'}登录失败！${reason}`)
    emit('LoginLoginAuthcPhone')
    exitView()
  }

  return (
    <EntryPage status={status} back title="绑定手机">
      <PhoneCodeForm
        lead={
          <View style={styles.lead}>
            <AppText style={styles.prefix}>+86</AppText>
          </View>
        }
        phoneHint="  请输入手机号"
        codeHint="  请输入验证码"
        counterKey="register"
        send={send}
        label="绑定手机"
        onSubmit={bind}
        during={during}
      />
      <AppText style={styles.reason}>使用{APP_NAME_STRING}相关服务需要绑定手机</AppText>
    </EntryPage>
  )
}

const styles = StyleSheet.create({
  lead: { paddingRight: w1(12), borderRightWidth: 1, borderColor: colors.line },
  prefix: { ...type.label },
  reason: { ...type.body, fontSize: 13, color: colors.danger, textAlign: 'center' },
})
