import type { WechatAnswer, WechatAuthorisation, WechatMessage } from '../types/wechat'
import { wechatStandIn } from '../wechatStandIn'
import { hostModule } from './hostModule'

/** A prepaid order, as the platform has arranged it with WeChat. */
export interface WechatPayment {
  partnerId: string
  prepayId: string
  nonceStr: string
  timeStamp: string
  package: string
  sign: string
}

/** What the client uses of the WeChat app on the phone. */
export interface Wechat {
  registerApp(appId: string, universalLink: string): Promise<boolean>
  isWXAppInstalled(): Promise<boolean>
  /** Lets the user decide whether this app may know him. */
  sendAuthRequest(scope: string, state: string): Promise<WechatAuthorisation>
  launchMiniProgram(target: { userName: string; path: string }): Promise<WechatAnswer>
  pay(payment: WechatPayment): Promise<WechatAnswer>
  /** Sends a message into a chat that the user picks. */
  shareToSession(message: WechatMessage): Promise<WechatAnswer>
  /** Posts to Moments. */
  shareToTimeline(message: WechatMessage): Promise<WechatAnswer>
}

export const wechat = hostModule<Wechat>('WechatNativeModule', wechatStandIn)
