import { givesNothing, post } from '../call'

/** The end of the user's own enterprise, confirmed with a code that his phone receives. */
export const cancellationCalls = {
  merchantCancelCaptcha: post('/remote/merchant/cancel/captcha', () => ({}), givesNothing),
  merchantCancel: post('/remote/merchant/cancel', (captcha: string) => ({ captcha }), givesNothing),
}
