import type { ProductFeedParams } from './feedSource'
import { VideoFeed } from './VideoFeed'

/** The feed that the home and an enterprise's own list open. */
export default function ShortVideoDetailList(params: ProductFeedParams) {
  return <VideoFeed listType="first" params={params} />
}
