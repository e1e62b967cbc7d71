import { copyText } from '../../core/copyText'
import { isWechatReady, sendToWechat } from '../../core/share/wechatSender'

/** Copies the address of a document, and sends it to a WeChat chat. */
export const shareLink = async (title: string, webpageUrl: string): Promise<void> => {
  if (!(await isWechatReady())) return
  await copyText(webpageUrl, '已复制分享链接')
  await sendToWechat('session', { type: 'news', title, webpageUrl })
}
