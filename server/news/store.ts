import type { NewsRecord } from '../../app/core/types/news'
import { DELETED } from '../../app/core/types/source'
import type { Context } from '../core/context'
import { showRows } from '../core/paging'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { manages } from '../enterprises/roles'
import { withVisiblePhone } from '../enterprises/show'
import { isFavourite } from '../favourites/store'
import { showGoods } from '../goods/show'
import { findGoods } from '../goods/store'
import type { Person } from '../people/people'

/** A post as it was written; its enterprise and the linked goods are joined when it is shown. */
export type StoredNews = Omit<NewsRecord, 'merchant' | 'eventList' | 'isLike' | 'likeCount' | 'isFavorites'> &
  Required<Pick<NewsRecord, 'fileUrls' | 'syncBranchCodes'>> & {
    eventCodes: string[]
    /** Who likes it; `likes` counts those from before. */
    likedBy: string[]
    likes: number
  }

/** The posts of all enterprises and the platform's own entries, newest first. A deleted post is removed. `demoPosts.ts` seeds it. */
export const news = piece(() => [] as StoredNews[])

const ids = piece(() => ({ last: 1000 }))

export const nextNewsId = (world: World): string => String(++ids(world).last)

export const isPublished = (post: StoredNews): boolean => post.status === 1

export const isArticle = ({ action }: StoredNews): boolean => action === 'h5' || action === 'news'

/** Whether everybody reads a post: it is published, and its enterprise in force. */
export const isPublic = (world: World, post: StoredNews): boolean =>
  isPublished(post) && (isArticle(post) || isListed(findEnterprise(world, post.merchantCode)))

const missing = () => refuse('动态不存在', 'news.unknown')

/** A post that is not public exists only for those who manage it. */
export const findNews = (world: World, id = '', viewer: Person | null = null): StoredNews => {
  const post = news(world).find(one => one.id === id) ?? missing()
  return isPublic(world, post) || manages(world, viewer, post.merchantCode, 'news') ? post : missing()
}

/** What an enterprise has written. With `hidden` "0" its managers also get what is not public. */
export const postsOf = ({ world, visitor }: Context, merchantCode: string, hidden?: string): StoredNews[] => {
  const seesAll = hidden === '0' && manages(world, visitor, merchantCode, 'news')
  return news(world).filter(
    post =>
      post.merchantCode === merchantCode &&
      (!post.action || post.action === 'event') &&
      (seesAll || isPublic(world, post)),
  )
}

export const likeCountOf = (post: StoredNews): number => post.likes + post.likedBy.length

export const showNews = (world: World, post: StoredNews, viewer: Person | null): NewsRecord => {
  const { eventCodes, likedBy, likes: _, ...record } = post
  return {
    ...record,
    merchant: isArticle(post)
      ? undefined
      : withVisiblePhone(world, findEnterprise(world, post.merchantCode), viewer),
    eventList: showRows(eventCodes, code => showGoods(world, findGoods(world, code), viewer)).filter(
      goods => goods.status !== DELETED,
    ),
    isLike: viewer && likedBy.includes(viewer.id) ? 1 : 0,
    likeCount: likeCountOf(post),
    isFavorites: isFavourite(world, viewer, 'news', post.id) ? 1 : 0,
  }
}
