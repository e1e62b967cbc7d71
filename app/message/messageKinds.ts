/** All that differs between the kinds of messages, but for their names in banners (`topPush/bannerTexts.ts`). */

import type { ComponentType } from 'react'
import { parseTheMessage, recordOf, shownText } from '../core/messenger/envelope'
import { CUSTOMER_GREETING } from '../core/messenger/sessions'
import type { ImMessageEnvelope, ImMessageRecord, ImMessageType } from '../core/types/im'
import { textOf } from '../core/utils/values'
import { AudioMessage } from './bubbles/AudioMessage'
import type { BubbleProps } from './bubbles/bubble'
import { ChatCardBubble } from './bubbles/ChatCardBubble'
import { ChatGoodsBubble, coverOf } from './bubbles/ChatGoodsBubble'
import { ChatImageBubble, VideoMessage } from './bubbles/ChatImageBubble'
import { ChatTextBubble } from './bubbles/ChatTextBubble'
import * as opening from './bubbles/openings'
import { ShareBubble } from './bubbles/ShareBubble'
import type { ChatMessage } from './chat/Conversation'
import type { ChatActions } from './chat/chatContext'
import { RedEnvelopeBubble } from './redEnvelope/RedEnvelopeBubble'
import { stillOf } from './shareMessage'

/** The preview of a message in the question before it is forwarded. */
export interface ForwardPreview {
  title?: string
  image?: string
}

export type MenuEntry = '复制' | '转发' | '撤回'

interface Kind {
  /** The text in the list of sessions. It is empty where the message's own text shows. */
  label: string
  /** The estimated height in design units, for lists that do not measure their rows. */
  height: number
  preview?: (text: unknown) => ForwardPreview | null
  Bubble?: ComponentType<BubbleProps>
  /** The colour of the bubble's tail: that of a text bubble, or white. */
  tail?: 'speech' | 'card'
  menu: MenuEntry[]
  tap?: (message: ChatMessage, chat: ChatActions) => void
}

type Content = Record<string, any>
const MENU: MenuEntry[] = ['转发', '撤回']

/** Makes a kind of message whose text is a JSON record. `show` returns the title and picture for the preview. */
const card = (
  label: string,
  Bubble: Kind['Bubble'],
  show: (content: Content) => unknown[],
  open: (content: Content) => void,
): Kind => ({
  label,
  height: 150,
  Bubble,
  tail: 'card',
  menu: MENU,
  preview(text) {
    const content = recordOf(text)
    if (!content) return null
    const [title, image] = show(content)
    return { title: textOf(title), image: stillOf(image) }
  },
  tap({ envelope }) {
    const content = recordOf(envelope.text)
    if (content) open(content)
  },
})

const lesson = (label: string) => card(label, ShareBubble, ({ icon }) => ['', icon], opening.openLesson)

const newsTitle = ({ merchant, merchantName }: Content) => {
  const name = merchant?.name || merchantName
  return name ? `${name}的动态` : ''
}

const kinds: Record<ImMessageType, Kind> = {
  text: {
    label: '',
    height: 20,
    preview: text => ({ title: shownText(text), image: '' }),
    Bubble: ChatTextBubble,
    tail: 'speech',
    menu: ['复制', ...MENU],
    tap: ({ envelope }) => opening.openLinkIn(shownText(envelope.text)),
  },
  image: {
    label: '[图片]',
    height: 150,
    preview: text => ({ title: '', image: textOf(text) }),
    Bubble: ChatImageBubble,
    menu: MENU,
    tap: (message, chat) => chat.showPicture(message),
  },
  videos: {
    label: '[视频]',
    height: 0,
    preview: text => ({ title: '', image: stillOf(text) }),
    Bubble: VideoMessage,
    menu: MENU,
    tap: opening.playVideo,
  },
  audio: {
    label: '[语音]',
    height: 150,
    preview: () => ({}),
    Bubble: AudioMessage,
    tail: 'speech',
    menu: MENU,
    tap: (message, chat) => chat.playVoice(message),
  },
  goods: card('[宝贝]', ChatGoodsBubble, goods => [goods.title, coverOf(goods)], opening.openGoods),
  Card: card(
    '[名片]',
    ChatCardBubble,
    ({ name, headimg }) => [`${name}的名片，请惠存！`, headimg],
    opening.openCard,
  ),
  learn: lesson('[学习]'),
  shareLearn: lesson('[分享学习]'),
  shareGoods: card('[分享商品]', ShareBubble, ({ title, imgUrl }) => [title, imgUrl], opening.openGoods),
  shareMerchant: card(
    '[分享企业]',
    ShareBubble,
    ({ name, headimg }) => [name, headimg],
    opening.openEnterprise,
  ),
  shareCard: card(
    '[分享名片]',
    ShareBubble,
    ({ data, imgUrl }) => [data?.name || data?.clerkName, data?.headimg || imgUrl],
    ({ data }) => opening.openCard(data),
  ),
  shareLive: card(
    '[分享直播]',
    ShareBubble,
    live => [live.chatRoomName || live.title, live.chatRoomBgUrl || live.liveBg],
    opening.openLive,
  ),
  shareDynamic: card(
    '[动态]',
    ShareBubble,
    post => [newsTitle(post), post.imgUrl || post.fileUrls?.[0]],
    opening.openPost,
  ),
  shareUrl: {
    ...card('[链接]', ShareBubble, ({ title, cover }) => [title, cover], opening.openSharedLink),
    height: 0,
  },
  joinGroup: { label: '', height: 150, menu: [] },
  redEnvelope: {
    label: '[红包]',
    height: 0,
    Bubble: RedEnvelopeBubble,
    menu: [],
    tap: ({ envelope }, chat) => chat.openRedEnvelope(envelope),
  },
  customer: { label: CUSTOMER_GREETING, height: 0, menu: [] },
}

const UNKNOWN: Kind = { label: '', height: 0, tail: 'card', menu: [] }

export const kindOf = (type: string): Kind =>
  Object.hasOwn(kinds, type) ? kinds[type as ImMessageType] : UNKNOWN

export const showMessageType = (type: string): string => kindOf(type).label

export const forwardingContent = ({ type, text }: ImMessageEnvelope): ForwardPreview | null =>
  kindOf(type).preview?.(text) ?? null

/**
 * The entries of a message's long-press menu. Only sent messages can be forwarded, and only the user's own
 * recalled.
 */
export const menuOf = (
  { envelope, state, messageId }: ChatMessage,
  isOwn: boolean,
): { text: MenuEntry }[] => {
  const allowed = { 复制: true, 转发: state === 'sendSuccessful', 撤回: isOwn && Boolean(messageId) }
  return kindOf(envelope.type)
    .menu.filter(entry => allowed[entry])
    .map(text => ({ text }))
}

const LINE_LENGTH = 13

/** Estimates the height of a message in design units, for lists that do not measure their rows. */
export const calculateHeightMessageBody = (message?: ImMessageRecord | null): number => {
  if (!message) return 0
  const envelope = message.ext || message.text?.trim() ? parseTheMessage(message) : { type: 'text', text: '' }
  if (!envelope) return 0
  const { height } = kindOf(envelope.type)
  if (envelope.type !== 'text') return height
  const text = textOf(envelope.text)
  return height * (Math.ceil(text.length / LINE_LENGTH) + text.split('\n').length)
}
