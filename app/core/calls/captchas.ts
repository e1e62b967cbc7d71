import { givesNothing, post } from '../call'

const toPhone = (phone: string, keyNumber: number) => ({ phone, keyNumber })
const check = (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha })

/** Codes by text message. The check repeats the number that its request drew. */
export const captchaCalls = {
  getPhoneCaptcha: post('/remote/register/captcha', toPhone, givesNothing),
  validatePhoneCaptcha: post('/remote/register/captcha/check', check, givesNothing),
  getPhoneWechatCaptcha: post('/remote/wechat/captcha', toPhone, givesNothing),
  validatePhoneWechatCaptcha: post('/remote/wechat/captcha/check', check, givesNothing),
  getApplePhoneCaptcha: post(
    '/remote/apple/captcha',
    (phone: string, keyNumber: number, appleId: string) => ({ phone, keyNumber, appleId }),
    givesNothing,
  ),
  applePhoneCaptcha: post(
    '/remote/apple/captcha/check',
    (phone: string, keyNumber: number, captcha: string, appleId: string) => ({
      phone,
      keyNumber,
      captcha,
      appleId,
    }),
    givesNothing,
  ),
}
