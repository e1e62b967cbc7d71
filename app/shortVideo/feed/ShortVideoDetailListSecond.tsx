import { FeedScreen } from './FeedScreen'
import type { FeedParams } from './feedSource'

/** The feed that an enterprise's wall opens. It does not lead to the wall again. */
export default class ShortVideoDetailListSecond extends FeedScreen<FeedParams> {
  protected listType = 'second' as const
}
