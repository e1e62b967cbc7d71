/** Why a phone number, as digits, cannot be used; null when it can. */
export const phoneRefusal = (phone: string): string | null => {
  if (!phone) return '请输入手机号！'
  return phone.length === 11 ? null : '输入的手机号码错误！'
}

/** The same for a phone number together with the code that was sent to it. */
export const captchaRefusal = ({ phone, captcha }: { phone: string; captcha: string }): string | null =>
  phoneRefusal(phone) ?? (captcha ? null : '请输入验证码！')
