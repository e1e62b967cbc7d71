import { interfaceGlobals } from '../../core/interfaceGlobals'
import { radarCollect } from '../../core/radar'
import { d } from '../../core/state'
import type { NewsRecord } from '../../core/types/news'

/**
 * Tells the enterprise, as long as the post is open, who reads it. The reader is credited to the card that
 * she comes from and to whoever shared the post with her, not to its author.
 */
export const followReading = (
  post: NewsRecord,
  { scene, sceneDT = '0' }: Partial<NewsRecord> = {},
  sharerCode = '',
): void => {
  if (!post.merchantCode || !d.user) return
  const { RadarJumpRoutingRecord: kind, RadarJumpRoutingRecordCuId: cardId } = interfaceGlobals
  const source = kind === 'clerk' && cardId ? { scene: 'clerk', sceneDT: cardId } : { scene, sceneDT }
  const now = Date.now()
  const report = {
    merchantCode: post.merchantCode,
    userId: d.user.id,
    newsId: post.id,
    scene: (source.scene || 'APP') + post.merchantCode,
    sceneDT: source.sceneDT || '0',
    pageDescribe: '动态详情',
    progress: 100,
    visitor: `app${now}abc`,
    higherLevelCode: sharerCode,
  }
  radarCollect.getOfCurrentRadar('dynamic', report, now)
}
