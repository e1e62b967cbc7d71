import { get, gives, givesList, givesNothing, params, post } from '../call'
import type { WechatMessage, WechatScene } from '../types/wechat'

export interface WechatAccount {
  unionId: string
  nickname: string
  headimg: string
}

/** The WeChat app of the local platform: what a phone without the real one talks to. */
export const wechatStandInCalls = {
  installed: get('/standin/wechat/installed', () => ({}), gives<boolean>),
  /** Who can be signed in to WeChat on this phone. */
  accounts: get('/standin/wechat/accounts', () => ({}), givesList<WechatAccount>),
  /** The user has allowed it: a code that is good once. */
  authorise: post(
    '/standin/wechat/authorise',
    (unionId: string, appId: string) => ({ unionId, appId }),
    gives<{ code: string }>,
    'reads',
  ),
  launchMiniProgram: post(
    '/standin/wechat/miniprogram',
    params<{ userName: string; path: string }>,
    gives<{ errCode: number }>,
    'reads',
  ),
  share: post(
    '/standin/wechat/share',
    (scene: WechatScene, message: WechatMessage) => ({ scene, message: JSON.stringify(message) }),
    givesNothing,
    'reads',
  ),
}
