import { get, gives, givesNothing, givesOrNull, params, post } from '../call'

/** The WeChat account with which somebody signs in. */
export interface WechatBinding {
  nickname: string
  headimg: string
}

export const wechatBindingCalls = {
  /** Null while none is bound. */
  getPersonalBindWechat: get('/remote/personal/wechat', () => ({}), givesOrNull<WechatBinding>),
  /** `code` is what WeChat gave out when its user allowed it. */
  bindWechat: post('/remote/personal/wechat/bind', params<{ code: string }>, gives<WechatBinding>),
  unbindWechat: post('/remote/personal/wechat/unbind', () => ({}), givesNothing),
}
