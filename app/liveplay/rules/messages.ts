import { APP_NAME_STRING } from '../../core/appConstants'
import { getCurrentDate } from '../../core/messenger/envelope'
import { detectionIsHttpsUsl } from '../../core/routing/learning'
import { d } from '../../core/state'
import { jsonParse } from '../../core/utils/json'
import { emojiStringArrayFrom } from '../../core/utils/texts'
import { textOnly } from '../../core/utils/values'

export const LONGEST_TEXT = 60

export interface LiveChatMessage {
  from?: string
  text: string
  /** The client itself creates messages of the types `joinUser`, `redPer` and `warning`. They are never sent. */
  type: 'text' | 'url' | 'goods' | 'joinUser' | 'redPer' | 'warning' | (string & {})
  sendTime?: string
  chatroomId?: string
  userName?: string
  headimg?: string
  timeStamp?: number
  messageId?: string
}

/** A message, either as a record in `ext` or as JSON in `text`. */
export interface LiveChatEntry {
  ext?: LiveChatMessage
  text?: string
}

const LOCAL_KINDS = ['joinUser', 'redPer', 'warning']

export const messageOf = (entry?: LiveChatEntry | null): LiveChatMessage | null =>
  entry?.ext ?? jsonParse(entry?.text)

export const entryOf = (message: LiveChatMessage): LiveChatEntry => ({ text: JSON.stringify(message) })

/** Cleans a typed text for sending, or returns why it cannot be sent. */
export const outgoingText = (typed: string): { text: string; refusal?: undefined } | { refusal: string } => {
  const text = typed.replace(/<.*?>/gs, '').replace(/[\r\n ]/g, '')
  if (!text) return { refusal: '请输入您需要发送的内容' }
  if (emojiStringArrayFrom(text).length > LONGEST_TEXT) return { refusal: '最多输入60字' }
  return { text: text === '[null]' ? '*' : text }
}

export const ownMessage = (type: string, text: string, chatroomId?: string): LiveChatMessage => ({
  from: d.user?.id,
  text,
  type,
  sendTime: getCurrentDate(),
  chatroomId,
  userName: d.user?.nickname,
  headimg: d.user?.headimg,
})

export const textMessage = (text: string, chatroomId: string): LiveChatMessage => ({
  ...ownMessage(detectionIsHttpsUsl(text) ? 'url' : 'text', text, chatroomId),
  timeStamp: Math.floor(Date.now() / 1000) * 1000,
})

export const welcomeNotice = (): LiveChatMessage =>
  ownMessage(
    'warning',
    `欢迎来到直播间！${APP_NAME_STRING}提倡绿色健康直播，直播内容和评论严禁出现违法违规，低俗色情，吸烟酗酒等内容，若有违反，将视情节严重程度对作者账号进行禁播、永久禁播或封停账号处理。`,
  )

/**
 * Reads a received message, which any member may have written. Returns null for other rooms, and for types that
 * only the client itself creates: they could fake a gift.
 */
export const receivedMessage = (
  value: string | Record<string, any>,
  chatroomId: string,
): LiveChatMessage | null => {
  const record = typeof value === 'string' ? jsonParse(value) : value
  if (!record || String(record.chatroomId) !== chatroomId) return null
  if (typeof record.type !== 'string' || LOCAL_KINDS.includes(record.type)) return null
  return {
    ...record,
    text: textOnly(record.text),
    userName: textOnly(record.userName),
    headimg: textOnly(record.headimg),
  }
}

/** The web address in a text, without the Chinese words around it. */
export const linkIn = (text: string): string | null => {
  const bare = text.replace(/[\u4E00-\u9FA5\s]/g, '')
  const link = bare.slice(Math.max(0, bare.lastIndexOf('http')))
  return /^https?:\/\/(\S+@)?((\d{1,3}\.){3}\d{1,3}|([\w!~*'()-]+\.)+[a-z]{2,6})/.test(link) ? link : null
}
