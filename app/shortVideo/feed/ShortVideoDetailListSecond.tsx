import type { FeedParams } from './feedSource'
import { VideoFeed } from './VideoFeed'

/** The feed of videos that opens from an enterprise's wall. It has no button for the wall. */
export default function ShortVideoDetailListSecond(params: FeedParams) {
  return <VideoFeed listType="second" params={params} />
}
