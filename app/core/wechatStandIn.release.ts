import type { Wechat } from './native/wechat'

const fail = async () => ({ errCode: -1 })

/** Without the host application's module, a release behaves as on a phone that has no WeChat. */
export const wechatStandIn: Wechat = {
  registerApp: async () => false,
  isWXAppInstalled: async () => false,
  shareToSession: fail,
  shareToTimeline: fail,
  sendAuthRequest: fail,
  pay: fail,
  launchMiniProgram: fail,
}
