import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { EntryButton } from '../../component/form/EntryButton'
import { EntryPage } from '../../component/form/EntryPage'
import { Field } from '../../component/form/Field'
import { w1 } from '../../component/screenScale'
import { register } from '../../core/account/register'
import { captchaCalls } from '../../core/calls/captchas'
import { useBackKey } from '../../core/hooks/lifetime'
import { useFields } from '../../core/hooks/useFields'
import { useLoading } from '../../core/hooks/useLoading'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { CaptchaField, type CaptchaFieldHandle } from '../phone/CaptchaField'
import { captchaRefusal } from '../phone/phoneRefusal'
import type { AgreementHandle } from './Agreement'
import { finishLogin, type LoginOptions } from './finishLogin'
import { LoginFoot } from './LoginFoot'
import { type RegistrationForm, registrationRefusal, trimmedForm } from './registration'

const { getPhoneCaptcha, validatePhoneCaptcha } = service(captchaCalls)

/** Opens an account: first the phone number, then the password. */
export default function Register(options: LoginOptions) {
  const { exitView } = useScreen()
  const { status, during } = useLoading()
  /** The second step: the phone number has been checked, and the password is chosen. */
  const [isChecked, setChecked] = useState(false)
  const [form, change] = useFields<RegistrationForm>({ phone: '', captcha: '', password: '', passwordr: '' })
  const agreement = useRef<AgreementHandle>(null)
  const field = useRef<CaptchaFieldHandle>(null)

  useBackKey(() => {
    setChecked(false)
    return isChecked
  })

  const check = async () => {
    if (status === 'loading' || !agreement.current?.agreed('注册')) return
    const { phone, captcha } = trimmedForm(form)
    const refusal = captchaRefusal({ phone, captcha })
    if (refusal) return toast(refusal)
    const answer = await during(validatePhoneCaptcha(phone, field.current!.keyNumber, captcha))
    setChecked(answer.success)
    if (!answer.success) toast(answer.message)
  }

  const enter = async ({ phone, captcha, password }: RegistrationForm) => {
    const username = `tel:${phone}:${Date.now()}`
    const { success, message } = await register(phone, captcha, false, username, password, phone, phone)
    if (success) await finishLogin(options, '注册成功')
    else toast(message)
  }

  const submit = () => {
    if (status === 'loading' || !agreement.current?.agreed('注册')) return
    const trimmed = trimmedForm(form)
    const refusal = registrationRefusal(trimmed)
    if (refusal) toast(refusal)
    else during(enter(trimmed))
  }

  return (
    <EntryPage
      status={status}
      back={<BackButton onPress={() => (isChecked ? setChecked(false) : exitView())} />}
      heading={isChecked ? '设置登录密码' : '注册账号'}
      hint={isChecked ? '以后用手机号和密码登录' : '用手机号注册，一分钟完成'}
    >
      {/* Stays under the second step: its code and countdown are still good for somebody who goes back. */}
      <View collapsable={false} style={[styles.step, isChecked && styles.hidden]}>
        <Field
          value={form.phone}
          // Another number needs a code of its own.
          onChangeText={phone => change({ phone, captcha: '' })}
          placeholder="请输入手机号"
          keyboardType="number-pad"
          autoComplete="tel"
        />
        <CaptchaField
          ref={field}
          value={form.captcha}
          onChangeText={captcha => change({ captcha })}
          counterKey="register"
          phone={form.phone}
          send={getPhoneCaptcha}
          during={during}
          onSubmitEditing={check}
        />
        <EntryButton label="下一步" onPress={check} />
      </View>
      {isChecked && (
        <>
          <Field
            secret
            autoFocus
            value={form.password}
            onChangeText={password => change({ password })}
            placeholder="请输入登录密码（6-18位）"
            autoComplete="new-password"
          />
          <Field
            secret
            value={form.passwordr}
            onChangeText={passwordr => change({ passwordr })}
            placeholder="请再次输入登录密码"
            autoComplete="new-password"
            onSubmitEditing={submit}
          />
          <EntryButton label="注册" onPress={submit} />
        </>
      )}
      <LoginFoot agreement={agreement} purpose="注册" options={options} during={during} />
    </EntryPage>
  )
}

const styles = StyleSheet.create({ step: { gap: w1(14) }, hidden: { display: 'none' } })
