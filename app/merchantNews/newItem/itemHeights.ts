import { w1 } from '../../component/screenScale'
import type { NewsRecord } from '../../core/types/news'
import { mediaOf, postText } from '../../core/utils/newsBlocks'

export const ex_singleImageHeight = w1(220)
export const ex_textLineHeight = w1(22)
export const ex_marginTopImgHeight = w1(8)
export const ex_marginTopEventHeight = w1(16)
export const ex_marginTopLineHeight = w1(16)
export const ex_LineHeight = 1
export const eventItemHeight = w1(60)
export const ex_bottomViewHeight = w1(41)

/** The heights of a feed item's parts. They follow from the record alone, so lists place rows without measuring. */
export interface ItemHeightData {
  textHeight: number
  lineNum: number
  /** The height of one media cell, and below that of its row. */
  imageHeight: number
  imageParentHeight: number
  imageViewTotalHeight: number
  bottomViewHeight: number
  totalHeight: number
  merchantHeadHeight?: number
  eventHeight?: number
  eventInfoHeight?: number
  headHeight?: number
  marginViewHeight12?: number
  marginViewHeight16?: number
}

type Post = NewsRecord | null | undefined

const linesOf = (text: string) => Math.min(6, Math.ceil(text.length / 25) + text.split('\n').length - 1)

export const getNewTextHeight = (text?: string | null): number => linesOf(text ?? '') * ex_textLineHeight

/** Text, media, divider and bottom bar, which every card has, plus the card's `own` parts. */
const cardHeights = (post: NewsRecord, own: number, mediaGap = ex_marginTopImgHeight): ItemHeightData => {
  const count = mediaOf(post).length
  const lineNum = linesOf(postText(post))
  const textHeight = lineNum * ex_textLineHeight
  const imageParentHeight = w1(count === 1 ? 224 : 105)
  const imageViewTotalHeight = Math.min(3, Math.ceil(count / 3)) * imageParentHeight
  const foot = ex_marginTopLineHeight + ex_LineHeight + ex_bottomViewHeight
  return {
    textHeight,
    lineNum,
    imageHeight: count === 1 ? ex_singleImageHeight : w1(101),
    imageParentHeight,
    imageViewTotalHeight,
    bottomViewHeight: ex_bottomViewHeight,
    totalHeight: own + textHeight + (count ? mediaGap : 0) + imageViewTotalHeight + foot,
  }
}

const withHeader = (post: NewsRecord, own = 0) => ({
  ...cardHeights(post, w1(60) + own),
  merchantHeadHeight: w1(60),
})

export const defaultNewItemHeight = (post: Post): ItemHeightData | null => {
  if (!post) return null
  const eventHeight = post.eventList?.length ? eventItemHeight : 0
  return { ...withHeader(post, eventHeight && ex_marginTopEventHeight + eventHeight), eventHeight }
}

export const merchantNewItemHeight = (post: Post): ItemHeightData | null => (post ? withHeader(post) : null)

export const eventNewItemHeight = (post: Post): ItemHeightData | null =>
  post ? { ...withHeader(post, w1(16) + w1(50)), eventInfoHeight: w1(50) } : null

export const platformNewItemHeight = (post: Post): ItemHeightData | null => {
  if (!post) return null
  const parts = { headHeight: w1(47), marginViewHeight12: w1(12), marginViewHeight16: w1(16) }
  const own = parts.headHeight + ex_LineHeight + 2 * parts.marginViewHeight12
  return { ...cardHeights(post, own, parts.marginViewHeight16), ...parts }
}

export const clerkNewItemHeight = (_post?: Post): number => w1(109)
export const liveNewItemHeight = (_post?: Post): number => w1(60)

export const getNewsItemViewHeight = (post: Post): number => {
  switch (post?.action) {
    case 'clerk':
    case 'clerkHot':
    case 'clerkNew':
      return clerkNewItemHeight(post)
    case 'live':
      return liveNewItemHeight(post)
    case 'merchant':
      return merchantNewItemHeight(post)!.totalHeight
    case 'event':
      return eventNewItemHeight(post)!.totalHeight
    case 'h5':
    case 'news':
      return platformNewItemHeight(post)!.totalHeight
    default:
      return defaultNewItemHeight(post)?.totalHeight ?? 0
  }
}
