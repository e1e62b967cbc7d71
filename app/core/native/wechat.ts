import { wechatStandIn } from '../wechatStandIn'
import { hostModule } from './hostModule'

/** What the client uses of the WeChat app on the phone. */
export interface Wechat {
  registerApp(appId: string, universalLink: string): Promise<boolean>
  isWXAppInstalled(): Promise<boolean>
  /** `errCode` 0 means opened. */
  launchMiniProgram(target: { userName: string; path: string }): Promise<{ errCode: number | string }>
}

export const wechat = hostModule<Wechat>('WechatNativeModule', wechatStandIn)
