import { cancellationCalls } from '../../app/core/calls/cancellation'
import { sendCaptcha, takeCaptcha } from '../account/captchas'
import { endFeeOrders } from '../checkin/unfinished'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { enterpriseOwnedBy } from './enterprises'

const CANCELLED = 0

const ownOf = ({ world, user }: Context) => {
  const own = enterpriseOwnedBy(world, user.id)
  return own && own.status !== CANCELLED ? own : refuse('没有可以注销的企业', 'merchant.unknown')
}

export const cancellationEndpoints = answers(cancellationCalls, {
  merchantCancelCaptcha(_, context) {
    ownOf(context)
    sendCaptcha(context.world, 'enterprise', context.user.phone)
    context.message = '验证码已发送'
    return null
  },

  merchantCancel({ captcha }, context) {
    const { world, user } = context
    const own = ownOf(context)
    takeCaptcha(world, 'enterprise', user.phone, captcha)
    own.status = CANCELLED
    endFeeOrders(world, own.code)
    return null
  },
})
