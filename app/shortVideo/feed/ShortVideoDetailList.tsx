import { FeedScreen } from './FeedScreen'
import type { ProductFeedParams } from './feedSource'

/** The feed that the home and an enterprise's own list open. */
export default class ShortVideoDetailList extends FeedScreen<ProductFeedParams> {
  protected listType = 'first' as const
}
