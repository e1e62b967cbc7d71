import { wechatStandInCalls } from './calls/wechat'
import { emit } from './events'
import type { Wechat } from './native/wechat'
import { payStandIn } from './payStandIn'
import { service } from './service'

/** The pages on which mini programs take a payment name it in these parameters. */
const PAYMENT = /^pages\/(?:index|payIndex)\/\w+\?.*(?:prepayId|rc_result)=([^&]+)/

const platform = service(wechatStandInCalls)

/** Asks the local platform's WeChat where no host application brings the real one. */
export const wechatStandIn: Wechat = {
  registerApp: async () => true,
  isWXAppInstalled: async () => (await platform.installed()).data === true,
  shareToSession: message => platform.share('session', message),
  shareToTimeline: message => platform.share('timeline', message),
  sendAuthRequest: (_scope, state) => new Promise(answer => emit('wechatAuthorise', { state, answer })),
  pay: ({ prepayId }) => payStandIn('微信支付', prepayId),
  async launchMiniProgram(target) {
    const payment = PAYMENT.exec(target.path)?.[1]
    if (payment) return payStandIn('微信支付', payment)
    return (await platform.launchMiniProgram(target)).data ?? { errCode: -1 }
  },
}
