import { CARD_NEWS_PER_PAGE, cardPageCalls } from '../../app/core/calls/cardHolder'
import { answers } from '../core/answers'
import { isOf, sorted } from '../core/filters'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { requireRight } from '../enterprises/roles'
import { findNews, postsOf, showNews } from '../news/store'
import { staffOf } from './staff'

export const cardPageEndpoints = answers(cardPageCalls, {
  bizUserMerchantNewListAsync({ merchantCode = '', skip, type }, context) {
    const shown = postsOf(context, merchantCode).filter(post => post.clerk && isOf(type, post.type))
    const page = sliceOf(
      sorted(shown, post => post.level, 'desc'),
      { skip, limit: String(CARD_NEWS_PER_PAGE) },
    )
    return page.map(post => showNews(context.world, post, context.visitor))
  },

  putTopInNews({ id }, context) {
    const { world, user } = context
    const post = findNews(world, id, user)
    requireRight(world, user, post.merchantCode, 'news')
    if (post.syncId) refuse('该动态为总店同步过来的')
    post.level = Math.max(0, ...postsOf(context, post.merchantCode).map(one => one.level)) + 1
    return null
  },

  countByParentUserIdAndCode: ({ merchantCode, userId }, { world }) =>
    staffOf(world, merchantCode).filter(member => member.parentUserId === userId).length,
})
