import type { NewsQuery } from '../../app/core/calls/merchants'
import { isWithin, ROOT } from '../catalogue/industries'
import type { Received } from '../core/answers'
import { isOf, says } from '../core/filters'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isArticle, isPublic, news, type StoredNews } from './store'

export const includesPlatform = ({ includePlatform }: { includePlatform?: string }): boolean =>
  includePlatform === 'true' || includePlatform === '1'

/** The published posts of all enterprises. A post that was copied to branches shows once. */
export const newsFeed = (world: World, query: Received<NewsQuery>): StoredNews[] =>
  news(world).filter(post => {
    const wanted = query.tagCodeBig || ROOT
    if (
      !isPublic(world, post) ||
      !isOf(query.merchantCode, post.merchantCode) ||
      !isOf(query.type, post.type)
    )
      return false
    if (isArticle(post))
      return includesPlatform(query) && wanted === ROOT && says(query.searchValue, post.description)
    const { tagCode, name } = findEnterprise(world, post.merchantCode)
    return (
      (!post.syncId || Boolean(query.merchantCode)) &&
      isWithin(tagCode, wanted) &&
      says(query.searchValue, post.description, name)
    )
  })
