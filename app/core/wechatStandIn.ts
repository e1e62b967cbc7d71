import { wechatStandInCalls } from './calls/wechat'
import { emit } from './events'
import type { Wechat } from './native/wechat'
import { payStandIn } from './payStandIn'
import { service } from './service'
import type { WechatAnswer, WechatMessage, WechatScene } from './types/wechat'

/** The pages on which mini programs take a payment name it in these parameters. */
const PAYMENT = /^pages\/(?:index|payIndex)\/\w+\?.*(?:prepayId|rc_result)=([^&]+)/

const platform = service(wechatStandInCalls)

const send = (scene: WechatScene) => (message: WechatMessage) =>
  new Promise<WechatAnswer>(answer => emit('wechatSend', { scene, message, answer }))

/** Asks the local platform's WeChat where no host application brings the real one. */
export const wechatStandIn: Wechat = {
  registerApp: async () => true,
  isWXAppInstalled: async () => (await platform.installed()).data === true,
  shareToSession: send('session'),
  shareToTimeline: send('timeline'),
  sendAuthRequest: (_scope, state) => new Promise(answer => emit('wechatAuthorise', { state, answer })),
  pay: ({ prepayId }) => payStandIn('微信支付', prepayId),
  async launchMiniProgram(target) {
    const payment = PAYMENT.exec(target.path)?.[1]
    if (payment) return payStandIn('微信支付', payment)
    return (await platform.launchMiniProgram(target)).data ?? { errCode: -1 }
  },
}
