import type { WechatAuthorisation } from '../types/wechat'
import { wechatStandIn } from '../wechatStandIn'
import { hostModule } from './hostModule'

/** A link, or a picture, as it appears in a chat or in Moments. */
export interface WechatMessage {
  type: 'news' | 'imageUrl'
  title?: string
  description?: string
  webpageUrl?: string
  thumbImage?: string
  imageUrl?: string
}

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
  /** `errCode` 0 means opened. */
  launchMiniProgram(target: { userName: string; path: string }): Promise<{ errCode: number | string }>
  pay(payment: WechatPayment): Promise<{ errCode: number | string }>
  /** Into a chat that the user picks. */
  shareToSession(message: WechatMessage): Promise<unknown>
  /** To Moments. */
  shareToTimeline(message: WechatMessage): Promise<unknown>
}

export const wechat = hostModule<Wechat>('WechatNativeModule', wechatStandIn)
