import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { register } from '../../core/account/register'
import type { Failure } from '../../core/call'
import { captchaCalls } from '../../core/calls/captchas'
import { onBackKey } from '../../core/native/backKey'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { CaptchaField } from '../phone/CaptchaField'
import type { AgreementHandle } from './Agreement'
import { finishLogin, type LoginOptions } from './finishLogin'
import { LoginFoot } from './LoginFoot'
import { captchaRefusal, type RegistrationForm, registrationRefusal, trimmedForm } from './registration'

const { getPhoneCaptcha, validatePhoneCaptcha } = service(captchaCalls)

interface State extends RegistrationForm {
  status: 'loading' | 'content'
  /** The phone is proved; the password is chosen next. */
  isChecked: boolean
}

/** Opens an account: first the phone number, then the password. */
export default class Register extends BaseScreen<LoginOptions, State> {
  state: State = {
    status: 'content',
    isChecked: false,
    phone: '',
    captcha: '',
    password: '',
    passwordr: '',
  }
  private agreement = createRef<AgreementHandle>()
  private field = createRef<CaptchaField>()

  componentDidMount() {
    this.hold(
      onBackKey(() => {
        if (!this.isOnTop || !this.state.isChecked) return false
        this.goBack()
        return true
      }),
    )
  }

  private setStatus = (status: State['status']) => this.setState({ status })

  private get agreed() {
    return this.agreement.current?.agreed('注册')
  }

  private check = async () => {
    if (!this.agreed) return
    const form = trimmedForm(this.state)
    const refusal = captchaRefusal(form)
    if (refusal) return toast(refusal)
    this.setStatus('loading')
    const answer = await validatePhoneCaptcha(form.phone, this.field.current!.keyNumber, form.captcha)
    this.setState({ status: 'content', isChecked: answer.success })
    if (!answer.success) toast(answer.message)
  }

  private register = () => {
    if (!this.agreed) return
    const form = trimmedForm(this.state)
    const refusal = registrationRefusal(form)
    if (refusal) return toast(refusal)
    this.setStatus('loading')
    const { phone, captcha, password } = form
    const username = `tel:${phone}:${Date.now()}`
    const done = async () => {
      toast('注册成功')
      await finishLogin(this.params)
      this.setStatus('content')
    }
    const failed: Failure = (_status, _code, message) => {
      this.setStatus('content')
      toast(message)
    }
    register(phone, captcha, false, username, password, phone, phone, undefined, undefined, done, failed)
  }

  private during = async <Out,>(work: Promise<Out>) => {
    this.setStatus('loading')
    const out = await work
    this.setStatus('content')
    return out
  }

  private goBack = () => {
    if (this.state.isChecked) this.setState({ isChecked: false })
    else this.exitView()
  }

  /** Stays under the second step: its code and countdown are still good for somebody who goes back. */
  private renderPhone() {
    const { phone, captcha, isChecked } = this.state
    return (
      <View style={[styles.step, isChecked && styles.hidden]}>
        <Field
          value={phone}
          // Another number needs a code of its own.
          onChangeText={text => this.setState({ phone: text, captcha: '' })}
          placeholder="请输入手机号"
          keyboardType="number-pad"
          autoComplete="tel"
        />
        <CaptchaField
          ref={this.field}
          value={captcha}
          onChangeText={text => this.setState({ captcha: text })}
          counterKey="register"
          phone={phone}
          send={getPhoneCaptcha}
          onStatus={this.setStatus}
        />
        <EntryButton label="下一步" onPress={this.check} />
      </View>
    )
  }

  private renderPassword() {
    const { password, passwordr } = this.state
    return (
      <>
        <Field
          secret
          autoFocus
          value={password}
          onChangeText={text => this.setState({ password: text })}
          placeholder="请输入登录密码（6-18位）"
          autoComplete="new-password"
        />
        <Field
          secret
          value={passwordr}
          onChangeText={text => this.setState({ passwordr: text })}
          placeholder="请再次输入登录密码"
          autoComplete="new-password"
        />
        <EntryButton label="注册" onPress={this.register} />
      </>
    )
  }

  renderContentView() {
    const { status, isChecked } = this.state
    return (
      <EntryPage
        status={status}
        back={this.getBackView(this.goBack)}
        heading={isChecked ? '设置登录密码' : '注册账号'}
        hint={isChecked ? '以后用手机号和密码登录' : '用手机号注册，一分钟完成'}
      >
        {this.renderPhone()}
        {isChecked && this.renderPassword()}
        <LoginFoot agreement={this.agreement} purpose="注册" options={this.params} during={this.during} />
      </EntryPage>
    )
  }
}

const styles = StyleSheet.create({ step: { gap: w1(14) }, hidden: { display: 'none' } })
