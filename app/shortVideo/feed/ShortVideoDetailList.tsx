import type { ProductFeedParams } from './feedSource'
import { VideoFeed } from './VideoFeed'

/** The feed of videos that opens from the home and from an enterprise's own list. */
export default function ShortVideoDetailList(params: ProductFeedParams) {
  return <VideoFeed listType="first" params={params} />
}
