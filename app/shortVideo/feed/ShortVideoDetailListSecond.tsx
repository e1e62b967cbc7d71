import type { FeedParams } from './feedSource'
import { VideoFeed } from './VideoFeed'

/** The feed that an enterprise's wall opens. It does not lead to the wall again. */
export default function ShortVideoDetailListSecond(params: FeedParams) {
  return <VideoFeed listType="second" params={params} />
}
