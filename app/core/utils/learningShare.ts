import { jumpHTMLDetail } from '../routing/learning'
import { isVideo, resizeImg, toSource, videoShotImg } from './mediaAddress'
import { textOf } from './values'

/** An item of the learning garden, as its services answer it. */
export interface LearningItem {
  id?: string | number
  icon?: string
  /** `editor` is a text article. */
  media?: string
  reading?: string | number
  /** JSON text of its enterprise. */
  toMerchantIndex?: string
}

/** The item that sharing and customer service are about. */
export interface LearningShare {
  id?: string | number
  title: string
  url?: string
  icon: string
  media: string
  reading: string | number
  /** Code, owner and cover of the item's enterprise; empty without one. */
  merchantCode: string
  userId: string
  cover: string
  /** It may be shared as a mini-program card. */
  shareWxMin?: boolean
  /** The page has moved on to another item. */
  canGoBack: boolean
}

const optional = (value: unknown) => textOf(value) || undefined

const recordOf = (json: string): Record<string, unknown> => {
  const value = JSON.parse(json)
  if (!value || typeof value !== 'object') throw new Error('no record')
  return value
}

const enterpriseOf = (json: unknown) => {
  const { merchantCode, userId, cover } = recordOf(textOf(json) || '{}')
  return { merchantCode: textOf(merchantCode), userId: textOf(userId), cover: textOf(cover) }
}

const itemOf = ({ icon, media, reading }: Record<string, unknown> | LearningItem) => ({
  icon: textOf(icon),
  media: textOf(media),
  reading: textOf(reading),
})

/** What is shared until the page speaks. */
export const firstShare = (item: LearningItem = {}, title = '', url = ''): LearningShare => {
  let enterprise = { merchantCode: '', userId: '', cover: '' }
  try {
    enterprise = enterpriseOf(item.toMerchantIndex)
  } catch {}
  return { ...itemOf(item), ...enterprise, id: item.id, title, url, canGoBack: false }
}

/** What is shared after a message of the page; null for a message that cannot be read. */
export const shareOfMessage = (message: string, first: LearningShare): LearningShare | null => {
  try {
    const item = recordOf(message)
    const id = optional(item.id)
    return {
      ...itemOf(item),
      ...enterpriseOf(item.toMerchantIndex),
      id,
      title: textOf(item.title),
      url: jumpHTMLDetail({ id }),
      shareWxMin: !(item.media === 'editor' && Number(item.isWeb) === 1),
      canGoBack: Boolean(first.id && id) && String(first.id) !== id,
    }
  } catch {
    return null
  }
}

/** Only items on their own page can be shared. */
export const isShareable = (url?: string): boolean => (url ?? '').indexOf('learningClassify') > 0

/** The thumbnail of a shared item. */
export const getResImageInLearning = (icon: string): string =>
  isVideo(icon) ? toSource(videoShotImg(icon)).uri : resizeImg(icon, 500, 400, 'fill')
