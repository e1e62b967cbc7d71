import { get, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'

/** The WeChat account with which somebody signs in. */
export interface WechatBinding {
  nickname: string
  headimg: string
}

export const wechatBindingCalls = {
  /** Null while none is bound. */
  getPersonalBindWechat: get(`${REMOTE_URL}/personal/wechat`, () => ({}), givesOrNull<WechatBinding>),
  /** `code` is what WeChat gave out when its user allowed it. */
  bindWechat: post(`${REMOTE_URL}/personal/wechat/bind`, params<{ code: string }>, givesNothing),
  unbindWechat: post(`${REMOTE_URL}/personal/wechat/unbind`, () => ({}), givesNothing),
}
