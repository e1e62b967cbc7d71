/*
 * Closes the user's own enterprise in two calls: the first sends a code to the user's phone, the
 * second takes that code and closes. Both go through closableOf, because an order can be paid
 * between them.
 */
import { cancellationCalls } from '../../app/core/calls/cancellation'
import { sendCaptcha, takeCaptcha } from '../account/captchas'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { closeEnterprise, requireNoOpenOrders } from './closing'
import { enterpriseOwnedBy } from './enterprises'

/** The user's enterprise, if it can be closed. */
const closableOf = ({ world, user }: Context) => {
  const own = enterpriseOwnedBy(world, user.id)
  // Catches both a user without an enterprise and one whose status is already 0, the value closing
  // sets, so nothing is closed twice.
  if (!own?.status) return refuse('没有可以注销的企业', 'merchant.unknown')
  requireNoOpenOrders(world, own)
  return own
}

export const cancellationEndpoints = answers(cancellationCalls, {
  merchantCancelCaptcha(_, context) {
    closableOf(context)
    sendCaptcha(context.world, 'enterprise', context.user.phone)
    context.message = '验证码已发送'
    return null
  },

  merchantCancel({ captcha }, context) {
    const { world, user } = context
    const own = closableOf(context)
    takeCaptcha(world, 'enterprise', user.phone, captcha)
    closeEnterprise(world, own)
    return null
  },
})
