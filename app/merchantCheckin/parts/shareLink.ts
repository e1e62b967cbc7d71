import { setStringAsync } from 'expo-clipboard'
import { isWechatReady, sendToWechat } from '../../core/share/wechatSender'
import { toast } from '../../core/toast'

/** Copies the address of a document, and sends it to a WeChat chat. */
export const shareLink = async (title: string, webpageUrl: string): Promise<void> => {
  if (!(await isWechatReady())) return
  await setStringAsync(webpageUrl).catch(() => false)
  toast('已复制分享链接')
  await sendToWechat('session', { type: 'news', title, webpageUrl })
}
