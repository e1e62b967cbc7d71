import { readEnvelope, shownText } from '../../core/messenger/envelope'
import { truncatedString } from '../../core/utils/texts'

const UNKNOWN = '您有一条新的消息'

/** The names of the kinds of messages, in a banner and in the list of unread conversations. */
const KIND_NAMES = new Map<string, { banner: string; row: string }>(
  [
    ['image', '图片', '图片'],
    ['goods', '商品', '商品'],
    ['shareGoods', '商品', '分享商品'],
    ['Card', '名片', '名片'],
    ['shareCard', '名片', '分享名片'],
    ['learn', '学习园地', '学习园地'],
    ['shareLearn', '学习园地', '分享学习园地'],
    ['audio', '语音', '语音'],
    ['shareLive', '直播', '分享直播'],
    ['shareMerchant', '企业', '分享企业'],
    ['dynamic', '动态', '动态'],
    ['shareDynamic', '动态', '分享动态'],
  ].map(([kind, banner, row]) => [kind, { banner, row }]),
)

/** One line about the message in an envelope's JSON text. */
export const messageLine = (json: string | undefined, place: 'banner' | 'row'): string => {
  const envelope = readEnvelope(json)
  if (envelope?.type === 'text') {
    const text = shownText(envelope.text)
    return text.includes('http') ? '您有新的[链接消息]' : text || UNKNOWN
  }
  const name = KIND_NAMES.get(envelope?.type ?? '')?.[place]
  return name ? `您有新的[${name}消息]` : UNKNOWN
}

export const cutName = (name: string): string => (name.length > 14 ? `${truncatedString(name, 13)}..` : name)
