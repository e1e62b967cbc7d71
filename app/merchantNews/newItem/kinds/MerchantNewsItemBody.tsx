import { MerchantNewsItem } from '../blocks/MerchantNewsItem'
import { isOwnPost, NewsBottomBar, NewsCard, NewsContactButton } from '../blocks/NewsCard'
import { NewsLikeButton } from '../blocks/NewsLikeButton'
import { NewsShareBar } from '../blocks/NewsShareBar'
import type { CardKindProps } from './kindProps'
import { PostContentView } from './NewsItemBody'

/** An enterprise that the platform presents in a feed. */
export function MerchantNewsItemBody({ data, itemHeightData, onPress, permissionData }: CardKindProps) {
  // The like is kept in the record, because the list reuses the row for other posts.
  const liked = () => Object.assign(data, { isLike: 1, likeCount: (data.likeCount ?? 0) + 1 })
  return (
    <NewsCard data={data} height={itemHeightData.totalHeight} onPress={onPress}>
      <PostContentView data={data} itemHeightData={itemHeightData} />
      <NewsBottomBar
        end={!isOwnPost(data) && <MerchantNewsItem data={data} permissionData={permissionData} />}
      >
        <NewsShareBar data={data} />
        <NewsContactButton data={data} />
        <NewsLikeButton
          relationId={data.id}
          type="news"
          isLike={Boolean(data.isLike)}
          num={data.likeCount}
          callback={liked}
        />
      </NewsBottomBar>
    </NewsCard>
  )
}
