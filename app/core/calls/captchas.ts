import { givesNothing, params, post, REMOTE_URL } from '../call'

const toPhone = (phone: string, keyNumber: number) => ({ phone, keyNumber })
const check = (phone: string, keyNumber: number, captcha: string) => ({ phone, keyNumber, captcha })

/** Codes by text message. */
export const captchaCalls = {
  getPhoneCaptcha: post(`${REMOTE_URL}/register/captcha`, toPhone, givesNothing, 'reads'),
  /** `keyNumber` is the same as in the request for the code. */
  validatePhoneCaptcha: post(`${REMOTE_URL}/register/captcha/check`, check, givesNothing, 'reads'),
  getPhoneWechatCaptcha: post(`${REMOTE_URL}/wechat/captcha`, toPhone, givesNothing, 'reads'),
  /** `keyNumber` is the same as in the request for the code. */
  validatePhoneWechatCaptcha: post(`${REMOTE_URL}/wechat/captcha/check`, check, givesNothing, 'reads'),
  getApplePhoneCaptcha: post(
    `${REMOTE_URL}/apple/captcha`,
    (phone: string, keyNumber: number, appleId: string) => ({ phone, keyNumber, appleId }),
    givesNothing,
    'reads',
  ),
  /** `keyNumber` is the same as in the request for the code. */
  applePhoneCaptcha: post(
    `${REMOTE_URL}/apple/captcha/check`,
    params<{ phone: string; keyNumber: number; captcha: string; appleId: string }>,
    givesNothing,
    'reads',
  ),
}
