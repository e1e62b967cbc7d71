import { get, gives, params, post } from '../call'

/** The WeChat app of the local platform: what a phone without the real one talks to. */
export const wechatStandInCalls = {
  installed: get('/standin/wechat/installed', () => ({}), gives<boolean>),
  launchMiniProgram: post(
    '/standin/wechat/miniprogram',
    params<{ userName: string; path: string }>,
    gives<{ errCode: number }>,
  ),
  share: post(
    '/standin/wechat/share',
    (scene: 'session' | 'timeline', message: object) => ({ scene, message: JSON.stringify(message) }),
    gives<null>,
  ),
}
