import { givesNothing, post, REMOTE_URL } from '../call'

/** The end of the user's own enterprise, confirmed with a code that his phone receives. */
export const cancellationCalls = {
  merchantCancelCaptcha: post(`${REMOTE_URL}/merchant/cancel/captcha`, () => ({}), givesNothing, 'reads'),
  merchantCancel: post(`${REMOTE_URL}/merchant/cancel`, (captcha: string) => ({ captcha }), givesNothing),
}
