import { postText } from '../../app/core/utils/newsBlocks'
import { piece, type World } from '../core/world'
import { fansOf } from '../favourites/store'
import { tell } from '../push/tell'
import { isPublic, isPublished, news, type StoredNews } from './store'

/** The ids of the posts that have never been public. */
export const unseenPosts = piece(world => {
  const waiting = news(world).filter(post => !isPublished(post))
  return new Set(waiting.map(({ id }) => id))
})

/** Whoever follows several of the stores that show a post hears of it once. */
export const tellFollowers = (world: World, post: StoredNews): void => {
  const told = new Set([post.userId])
  const description = post.description || postText(post)
  const copies = news(world).filter(({ id, syncId }) => id === post.id || syncId === post.id)
  for (const { id: newsId, merchantCode } of copies.filter(one => isPublic(world, one))) {
    for (const userId of fansOf(world, 'company', merchantCode)) {
      if (!told.has(userId)) tell(world, userId, 'release_news', { merchantCode, newsId, description })
      told.add(userId)
    }
  }
}
