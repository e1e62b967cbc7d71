/** The one way into WeChat for everything that is shared. */
import { wechat } from '../native/wechat'
import { reachWechat } from '../reachWechat'
import { toast } from '../toast'
import type { WechatMessage, WechatScene } from '../types/wechat'
import { isDone } from '../wechatAnswer'

/** Whether WeChat can take something; says so when it is missing. */
export const isWechatReady = async (): Promise<boolean> => {
  const isThere = await reachWechat()
  if (!isThere) toast('没有安装微信，请您安装微信后重试！')
  return isThere
}

/** Where WeChat takes what is shared through a channel: "PYQ" means Moments, every other one a chat. */
export const wechatScene = (channel: string): WechatScene => (channel === 'PYQ' ? 'timeline' : 'session')

/**
 * Hands one message to WeChat, which `isWechatReady` has found. Resolves when the user is done there: to true
 * if he has sent the message. An exception of WeChat's is only logged.
 */
export const sendToWechat = async (scene: WechatScene, message: WechatMessage): Promise<boolean> => {
  const send = scene === 'session' ? wechat.shareToSession : wechat.shareToTimeline
  try {
    return isDone(await send(message))
  } catch (error) {
    console.info('WeChat refused', error)
    return false
  }
}

interface Card {
  title: string
  description: string
  thumbImage: string
  /** Page in the mini program, with its query. */
  path: string
  /** User name of the mini program. */
  userName: string
}

/** A card in a chat that opens a page of a mini program. */
export const miniProgramCard = ({ title, description, thumbImage, path, userName }: Card): WechatMessage => ({
  type: 'miniProgram',
  title,
  description,
  thumbImage,
  hdImageData: thumbImage,
  webpageUrl: path,
  path,
  userName,
  miniprogramType: 0,
})
