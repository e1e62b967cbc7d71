import { wechatStandInCalls } from './calls/wechat'
import { emit } from './events'
import type { Wechat } from './native/wechat'
import { service } from './service'

const platform = service(wechatStandInCalls)

/** Asks the local platform's WeChat where no host application brings the real one. */
export const wechatStandIn: Wechat = {
  registerApp: async () => true,
  isWXAppInstalled: async () => (await platform.installed()).data === true,
  shareToSession: message => platform.share('session', message),
  shareToTimeline: message => platform.share('timeline', message),
  sendAuthRequest: (_scope, state) => new Promise(answer => emit('wechatAuthorise', { state, answer })),
  launchMiniProgram: async target => (await platform.launchMiniProgram(target)).data ?? { errCode: -1 },
}
