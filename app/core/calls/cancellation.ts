import { gives, post } from '../call'

/** The end of the user's own enterprise, confirmed with a code that his phone receives. */
export const cancellationCalls = {
  merchantCancelCaptcha: post('/remote/merchant/cancel/captcha', () => ({}), gives<null>),
  merchantCancel: post('/remote/merchant/cancel', (captcha: string) => ({ captcha }), gives<null>),
}
