import { shareCalls } from '../calls/share'
import { copyText } from '../copyText'
import { openApp } from '../native/openApp'
import { service } from '../service'
import { toast } from '../toast'
import type { ShareChannel, ShareContentType } from '../types/share'
import { isWechatReady, miniProgramCard, sendToWechat } from './wechatSender'

/** Content that is about to be shared. */
export interface ShareRequest {
  shareType: ShareChannel
  title?: string
  description?: string
  thumbImage?: string
  /** A web address; for the card of a mini program the path of its page, with its query. */
  webpageUrl?: string
  /** User name of the mini program; an enterprise's own one wins. */
  wxMinId?: string
  standWxMinId?: string
  type?: ShareContentType
  /** Closes the sheet that asked, whatever becomes of the share. */
  close?: (() => void) | null
  /** The content has left this app. */
  onHandOver?: () => void
  /** The user has come back from WeChat: true when the message went out. */
  onAnswer?: (sent: boolean) => void
}

const { aliyun_short_url_captcha } = service({
  aliyun_short_url_captcha: shareCalls.aliyun_short_url_captcha,
})

const toFriend = ({
  title = '',
  thumbImage = '',
  webpageUrl = '',
  wxMinId = '',
  standWxMinId,
}: ShareRequest) =>
  sendToWechat(
    'session',
    miniProgramCard({
      title,
      description: 'description',
      thumbImage,
      path: webpageUrl,
      userName: standWxMinId || wxMinId,
    }),
  )

const link = ({ title, description, thumbImage, webpageUrl = '' }: ShareRequest) =>
  ({ type: 'news', title, description, webpageUrl, thumbImage }) as const

/** In Moments a post is known by its text. */
const toPYQ = (request: ShareRequest) => {
  const { type, title, description } = request
  return sendToWechat('timeline', {
    ...link(request),
    title: (type === 'dynamic' && description) || title,
  })
}

const urlToFriend = async (request: ShareRequest) => {
  await copyText(request.webpageUrl, '已复制分享链接')
  return { answer: sendToWechat('session', link(request)) }
}

/** Answers whether the phone's text messages opened. */
const toMessage = async ({ title, webpageUrl = '' }: ShareRequest): Promise<boolean> => {
  const { success, data: shortUrl } = await aliyun_short_url_captcha(webpageUrl)
  if (!success) toast('分享失败，请稍后再试！')
  if (!success || !shortUrl) return false
  const text = `${title ? `${title},` : ''}查看企业详情可点击${shortUrl}`
  return openApp(`sms:?body=${encodeURIComponent(text)}`)
}

/** Sends the content. Null when that has failed; `answer` is there when it went to WeChat. */
const deliver = async (request: ShareRequest): Promise<{ answer?: Promise<boolean> } | null> => {
  switch (request.shareType) {
    case 'Friend':
    case 'clerkShop':
      return { answer: toFriend(request) }
    case 'PYQ':
      return { answer: toPYQ(request) }
    case 'Url':
      return urlToFriend(request)
    case 'message':
      return (await toMessage(request)) ? {} : null
    default:
      return {}
  }
}

/** Hands content to WeChat or to the phone's text messages. Resolves once it is handed over. */
export const shareContentToWx = async (request: ShareRequest): Promise<void> => {
  const { close, onHandOver, onAnswer } = request
  if (close) setTimeout(close, 1)
  if (!(await isWechatReady())) return
  const delivery = await deliver(request)
  if (!delivery) return
  onHandOver?.()
  if (onAnswer) delivery.answer?.then(onAnswer)
}
