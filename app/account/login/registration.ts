import { phoneString } from '../../core/utils/texts'
import { passwordRefusal } from '../password/passwordRefusal'
import { phoneRefusal } from '../phone/phoneRefusal'

export interface RegistrationForm {
  phone: string
  captcha: string
  password: string
  passwordr: string
}

/** What is sent, without the blanks around it. */
export const trimmedForm = (form: RegistrationForm): RegistrationForm => ({
  phone: phoneString(form.phone),
  captcha: form.captcha.trim(),
  password: form.password.trim(),
  passwordr: form.passwordr.trim(),
})

export const captchaRefusal = ({ phone, captcha }: RegistrationForm): string | null =>
  phoneRefusal(phone) ?? (captcha ? null : '请输入验证码！')

/** Why nobody can register with this, as the first thing that is wrong; null when he can. */
export const registrationRefusal = (form: RegistrationForm): string | null => {
  const { password, passwordr } = form
  if (captchaRefusal(form)) return captchaRefusal(form)
  if (!password) return '请输入登录密码！'
  return passwordRefusal(password) ?? (password === passwordr ? null : '密码不一致！')
}
