/**
 * What a tap on a bubble opens. The records come from other users' phones, so their fields may be missing or
 * wrong.
 */

import { groupCalls } from '../../core/calls/groups'
import { personalBusinessCardDetails } from '../../core/messenger/groupEntry'
import { detectionIsHttpsUsl, jumpHTMLDetail, learningCornerHTML } from '../../core/routing/learning'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { openView } from '../../core/routing/open'
import { openAddress } from '../../core/routing/openPage'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { toUrl } from '../../core/utils/mediaAddress'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { textOf } from '../../core/utils/values'
import { isOwnPage, leadsTo } from '../../core/utils/webAddress'
import type { ChatMessage } from '../chat/Conversation'
import { splitAtLink } from './textLink'

const { HuanXinImUserInfo } = service({ HuanXinImUserInfo: groupCalls.HuanXinImUserInfo })

type Content = Record<string, any>

/**
 * The address of a received picture, video or voice. Empty unless it is a web address, because a message could
 * name a file on this phone.
 */
export const remoteAddress = (text: unknown): string => {
  const address = toUrl(textOf(text))
  return detectionIsHttpsUsl(address) ? address : ''
}

export const openLinkIn = (text: string): void => {
  const [, link] = splitAtLink(text)
  if (link) openAddress(link)
}

export const openSharedLink = ({ url, title, cover }: Content): void => {
  if (url) openAddress(textOf(url), textOf(title))
  else if (remoteAddress(cover)) openView('MediaPageView', { list: [remoteAddress(cover)], index: 0 })
}

export const playVideo = ({ envelope, localFile }: ChatMessage): void => {
  const uri = localFile ?? remoteAddress(envelope.text)
  if (uri) openView('PlayVideoView', { source: { uri } })
}

/**
 * Opens the page of goods, which loads them itself: the message holds only some of their fields, from the day it
 * was sent.
 */
export const openGoods = ({
  code,
  eventCode,
  product,
  productTypeCode,
  clerkCode,
  userCode,
}: Content): void => {
  const options = {
    eventCode: textOf(eventCode || code),
    clerk_code: textOf(clerkCode) || undefined,
    userCode: textOf(userCode),
  }
  if (options.eventCode) openView(judgeIsEstate(product?.typeCode || productTypeCode), options)
}

export const openCard = (card?: Content): void => void personalBusinessCardDetails({ id: textOf(card?.id) })

export const openEnterprise = ({ code, userId, userCode }: Content): void =>
  void touchRouterWechat(textOf(code), 'home', {
    code: textOf(code),
    userId: textOf(userId),
    userCode: textOf(userCode),
  })

/** The platform knows whose room it is. The sender could have written the name of another enterprise over it. */
export const openLive = async (live: Content): Promise<void> => {
  const host = textOf(live.userId || live.merchantUserId)
  const isWanted = startOpening(`live ${host}`)
  const { success, data } = await withSign(HuanXinImUserInfo(host), isWanted)
  if (!isWanted()) return
  const code = (success && data.merchantCode) || textOf(live.code || live.merchantCode)
  QueryEnterpriseLiveBroadcastList(
    { ...live, code, merchantCode: code },
    { clerk_code: textOf(live.clerkCode) || undefined, channelCode: textOf(live.channelCode) || undefined },
  )
}

export const openPost = ({ id, merchantCode, userCode }: Content): void =>
  void touchRouterWechat(textOf(merchantCode), 'news', {
    id: textOf(id),
    userCode: textOf(userCode),
    data: { id: textOf(id), merchantCode },
  })

export const openLesson = ({ id, title, icon, media, reading, jumpUrl }: Content): void => {
  const url = jumpUrl ? learningCornerHTML({ id, jumpUrl: textOf(jumpUrl) }) : jumpHTMLDetail({ id })
  const data = { id: textOf(id), icon: textOf(icon), media: textOf(media), reading: textOf(reading) }
  if (url && !isOwnPage(url)) openAddress(url)
  else if (url && leadsTo(url) === 'page')
    openView('MineLearningHtml', { content: { url, title: textOf(title), data } })
}
