import { phoneString } from '../../core/utils/texts'
import { passwordRefusal } from '../password/passwordRefusal'
import { captchaRefusal } from '../phone/phoneRefusal'

export interface RegistrationForm {
  phone: string
  captcha: string
  password: string
  passwordr: string
}

/** The form without the blanks around its entries. */
export const trimmedForm = (form: RegistrationForm): RegistrationForm => ({
  phone: phoneString(form.phone),
  captcha: form.captcha.trim(),
  password: form.password.trim(),
  passwordr: form.passwordr.trim(),
})

/** Why nobody can register with this, as the first thing that is wrong; null when he can. */
export const registrationRefusal = (form: RegistrationForm): string | null => {
  const { password, passwordr } = form
  const refusal = captchaRefusal(form) ?? (password ? passwordRefusal(password) : '请输入登录密码！')
  return refusal ?? (password === passwordr ? null : '密码不一致！')
}
