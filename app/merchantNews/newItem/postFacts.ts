import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord } from '../../core/types/news'
import { daysBetween, format } from '../../core/utils/dates'
import { getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import { jsonParse } from '../../core/utils/json'
import { isImage, videoShotImg } from '../../core/utils/mediaAddress'
import { mediaOf, type PostBlock, type PostContent, postText, readBlocks } from '../../core/utils/newsBlocks'

/** The parameters of an entry's `action`; empty when they cannot be read. */
export const paramsOf = (post: NewsRecord): Record<string, any> => jsonParse(post.params) ?? {}

const fitsForm = (blocks: PostBlock[]) => {
  const count = (wanted: string) => blocks.filter(({ type }) => type === wanted).length
  const isKnown = ({ type, is3D }: PostBlock) =>
    ['text', 'image', 'video', 'web'].includes(type) || (type === 'link' && is3D)
  return blocks.every(isKnown) && count('text') <= 1 && !(count('image') && count('video'))
}

/** The app edits only what its own form can write. */
export const canEditNews = (post?: NewsRecord | null): { result: boolean; message: string } => {
  if (!post) return { result: false, message: '' }
  if (post.syncId) return { result: false, message: '分店无法编辑总店同步发布的动态' }
  const blocks = post.json ? readBlocks(post) : []
  if (post.platform !== 1 && blocks && fitsForm(blocks)) return { result: true, message: '' }
  return { result: false, message: '此条动态内容无法在APP编辑，请前往PC后台编辑' }
}

const AUDITS: Record<number, string> = { [-1]: '审核失败', 2: '总店审核' }

/** What a post's audit says to whoever manages it; undefined for a published one. */
export const auditLabel = ({ status }: Pick<NewsRecord, 'status'>): string | undefined => AUDITS[status]

export const getDescription = (post: PostContent): string => post.description || postText(post)

/** The picture of a share from a list: a video gives its cover. */
export const shareImageOf = (post: NewsRecord): string => {
  const [first] = mediaOf(post)
  const own = !post.json || first?.kind === 'picture' ? first?.value : first?.cover
  return own || getMerchantInfoHeadimg(post.merchant)
}

/** The pictures of a share from the detail: a video gives a still. */
export const getShareFileUrls = (post: PostContent, merchant?: Enterprise | null): string[] => {
  const own = mediaOf(post).map(({ kind, value, cover = '' }) => {
    if (!post.json || kind === 'picture') return value
    return kind === 'video' ? videoShotImg(value) : cover
  })
  const found = own.filter(Boolean)
  return found.length ? found : [getMerchantInfoHeadimg(merchant)].filter(Boolean)
}

/** The picture that stands for a post; a video's address where it has none. */
export const getExhibitionImg = (post: PostContent): string | undefined => {
  const offered = mediaOf(post).flatMap(({ kind, value, cover }) => (kind === 'link' ? (cover ?? []) : value))
  return offered.find(isImage) ?? offered.at(post.json ? -1 : 0)
}

export const postTimeText = (post: Partial<NewsRecord>, now = Date.now()): string => {
  const time = post.modifiedTime || post.createdTime
  if (!time) return ''
  const days = daysBetween(time, now)
  if (days < 0) return ''
  if (days <= 2) return ['', '昨天', '前天'][days] + format(time, 'HH:mm')
  const isThisYear = format(time, 'YYYY') === format(now, 'YYYY')
  return format(time, isThisYear ? 'MM月DD日HH:mm' : 'YYYY年MM月DD日HH:mm')
}
