import { createRef } from 'react'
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
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { User } from '../../core/types/user'
import { phoneString } from '../../core/utils/texts'
import { BaseScreen } from '../../shell/BaseScreen'
import { CaptchaField } from '../phone/CaptchaField'
import { phoneRefusal } from '../phone/phoneRefusal'
import type { PhoneBinding } from './phoneBinding'

const captchas = service(captchaCalls)

interface State {
  status: 'loading' | 'content'
  phone: string
  captcha: string
}

/** Binds the phone number that a WeChat or Apple login needs, and finishes that login. */
export default class LoginAuthcPhone extends BaseScreen<PhoneBinding, State> {
  state: State = { status: 'content', phone: '', captcha: '' }
  private field = createRef<CaptchaField>()

  private setStatus = (status: State['status']) => this.setState({ status })

  private send = (phone: string, keyNumber: number) => {
    const { appleId } = this.params
    return appleId
      ? captchas.getApplePhoneCaptcha(phone, keyNumber, appleId)
      : captchas.getPhoneWechatCaptcha(phone, keyNumber)
  }

  private check(phone: string, captcha: string) {
    const { appleId } = this.params
    const { keyNumber } = this.field.current!
    return appleId
      ? captchas.applePhoneCaptcha(phone, keyNumber, captcha, appleId)
      : captchas.validatePhoneWechatCaptcha(phone, keyNumber, captcha)
  }

  private bind = async () => {
    const phone = phoneString(this.state.phone)
    const captcha = this.state.captcha.trim()
    const refusal = phoneRefusal(phone) ?? (captcha ? null : '请输入验证码！')
    if (refusal) return toast(refusal)
    this.setStatus('loading')
    const answer = await this.check(phone, captcha)
    if (answer.success && this.params.data) return this.finish(phone)
    this.setStatus('content')
    if (!answer.success) toast(answer.message)
  }

  /** Goes on with the number that has passed the check, whatever stands in the field by now. */
  private finish(phone: string) {
    const { data, appleId } = this.params
    const done: Success<User | null> = (_status, _code, _message, user) => {
      this.setStatus('content')
      if (!user) return toast(`${appleId ? 'Apple ' : '微信'}登录失败！`)
      emit('LoginLoginAuthcPhone')
      this.exitView()
    }
    const failed: Failure = () => done(500, '', '', null)
    if (appleId) {
      const { userId, code, token } = data as AppleIdentity
      const record = { appleId: userId, authorizationCode: code, identityToken: token, phone }
      userLoginBySteplognin(record, done, failed)
    } else {
      wechatLoginByStepHandler({ ...(data as WechatIdentity), phone }, done, failed)
    }
  }

  renderContentView() {
    const { status, phone, captcha } = this.state
    return (
      <EntryPage status={status} back={this.getBackView()} title="绑定手机">
        <Field
          lead={
            <View style={styles.lead}>
              <AppText style={styles.prefix}>+86</AppText>
            </View>
          }
          value={phone}
          // Another number needs a code of its own.
          onChangeText={text => this.setState({ phone: text, captcha: '' })}
          placeholder="  请输入手机号"
          keyboardType="number-pad"
        />
        <CaptchaField
          ref={this.field}
          value={captcha}
          onChangeText={text => this.setState({ captcha: text })}
          placeholder="  请输入验证码"
          maxLength={8}
          counterKey="register"
          phone={phone}
          send={this.send}
          onStatus={this.setStatus}
        />
        <EntryButton label="绑定手机" onPress={this.bind} />
        <AppText style={styles.reason}>使用{APP_NAME_STRING}相关服务需要绑定手机</AppText>
      </EntryPage>
    )
  }
}

const styles = StyleSheet.create({
  lead: { paddingRight: w1(12), borderRightWidth: 1, borderColor: colors.line },
  prefix: { ...type.label },
  reason: { ...type.body, fontSize: 13, color: colors.danger, textAlign: 'center' },
})
