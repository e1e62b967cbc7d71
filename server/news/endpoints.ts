import { newsCalls } from '../../app/core/calls/news'
import type { Flag } from '../../app/core/types/basics'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { isOf, says } from '../core/filters'
import { once } from '../core/once'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { isFavourite } from '../favourites/store'
import { includesPlatform } from './feed'
import { convertPanorama } from './panorama'
import { findNews, isArticle, likeCountOf, news, postsOf, showNews } from './store'
import { managedEnterprise } from './typeEndpoints'
import { emptyPost, removePosts, reviewPost, syncCopies, writePost } from './writing'

/** A post that the caller may change. */
const ownPost = ({ world, user }: Context, id?: string) => {
  const post = findNews(world, id, user)
  requireRight(world, user, post.merchantCode, 'news')
  return post.syncId ? refuse('分店无法操作总店同步发布的动态') : post
}

const showOnCards = (context: Context, id: string | undefined, clerk: Flag) => {
  const post = ownPost(context, id)
  if (clerk && post.status === -1) refuse('此条动态审核不通过，无法展示')
  post.clerk = clerk
  if (!clerk) post.level = 0
  syncCopies(context.world, post)
  context.message = clerk ? '已在名片展示' : '已取消名片展示'
  return null
}

export const newsEndpoints = answers(newsCalls, {
  bizUserMerchantNewList(query, context) {
    const { world, visitor } = context
    const own = postsOf(context, findEnterprise(world, query.merchantCode).code, query.hidden)
    const found = news(world).filter(
      post =>
        says(query.filter, post.description) &&
        (isArticle(post) ? includesPlatform(query) : own.includes(post) && isOf(query.type, post.type)),
    )
    return sliceOf(found, query).map(post => showNews(world, post, visitor))
  },

  bizUserMerchantNewInfo: ({ newsId }, { world, visitor }) =>
    showNews(world, findNews(world, newsId, visitor), visitor),

  bizUserMerchantNewAdd: once(news, (body, context) => {
    const { world, user } = context
    const merchant = managedEnterprise(context, body.merchantCode)
    return showNews(world, writePost(world, emptyPost(world, merchant), body), user)
  }),

  bizUserMerchantNewEdit: (body, context) =>
    showNews(context.world, writePost(context.world, ownPost(context, body.id), body), context.user),

  bizUserMerchantNewDelParams({ id }, context) {
    const post = ownPost(context, id)
    removePosts(context.world, one => one === post || one.syncId === post.id)
    return null
  },

  bizUserMerchantNewClerk: ({ id }, context) => showOnCards(context, id, 1),
  bizUserMerchantNewClerkCancel: ({ id }, context) => showOnCards(context, id, 0),

  convert_image_info: ({ url }, context) => ({ link: convertPanorama(context, url) }),

  MerchantLike({ relationId }, { world, user }) {
    const { likedBy } = findNews(world, relationId, user)
    if (likedBy.includes(user.id)) refuse('已经点过赞了', 'duplicate_error')
    likedBy.push(user.id)
    return null
  },

  MerchantLikeCheck({ relationId }, { world, user }) {
    const post = findNews(world, relationId, user)
    return { like: post.likedBy.includes(user.id), count: likeCountOf(post) }
  },

  storeFavoritesCount: ({ storeCode = '' }, { world, visitor }) =>
    Number(isFavourite(world, visitor, 'company', storeCode)),
})

export const newsControls: Record<string, Control> = {
  /** {id, status, reason?} */
  newsReview({ id, status, reason }, world) {
    if (![1, -1, 2].includes(status)) refuse('status is 1, -1 or 2')
    const post = news(world).find(one => one.id === id) ?? refuse(`${id} is no post`)
    reviewPost(world, post, status, reason)
  },
}
