import { setStringAsync } from 'expo-clipboard'
import { wxAppId } from './appConstants'
import { UNIVERSAL_LINK } from './config'
import { type WechatMessage, wechat } from './native/wechat'
import { toast } from './toast'

type Scene = 'session' | 'timeline'

/** Whether WeChat can take something; says so when it is missing. */
export const isWechatReady = async (): Promise<boolean> => {
  await wechat.registerApp(wxAppId, UNIVERSAL_LINK)
  const installed = await wechat.isWXAppInstalled().catch(() => false)
  if (!installed) toast('没有安装微信，请您安装微信后重试！')
  return installed
}

/** Into a chat that the user picks, or to Moments. A refusal of WeChat's is only written down. */
export const sendToWechat = (scene: Scene, message: WechatMessage): void => {
  const send = scene === 'session' ? wechat.shareToSession : wechat.shareToTimeline
  send(message).catch(error => console.info('WeChat refused', error))
}

export const shareToWechat = async (scene: Scene, message: WechatMessage): Promise<void> => {
  if (await isWechatReady()) sendToWechat(scene, message)
}

/** Puts a link on the clipboard and sends it into a chat that the user picks. */
export const forwardLink = async (message: WechatMessage & { webpageUrl: string }): Promise<void> => {
  if (!(await isWechatReady())) return
  await setStringAsync(message.webpageUrl)
  toast('已复制分享链接')
  sendToWechat('session', message)
}
