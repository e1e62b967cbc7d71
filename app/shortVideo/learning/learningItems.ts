import { learningItemCalls } from '../../core/calls/learningItems'
import { radarCollect } from '../../core/radar'
import { learningCornerHTML } from '../../core/routing/learning'
import { QueryEnterpriseLiveBroadcastList } from '../../core/routing/liveRoom'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { LearningItem, LearningType } from '../../core/types/learning'
import { getBatchShare } from '../../core/utils/batchShare'

export const learningApi = service(learningItemCalls)

export const isLesson = ({ media }: LearningItem): boolean => media === 'audio' || media === 'video'

export const titleOf = ({ title }: LearningItem): string => (title ?? '').replace(/[\r\n]/g, '')

const PREFIXES = { editor: '阅读·', image: '阅读·', audio: '播放·', video: '播放·' }

export const countLabel = ({ media, reading }: LearningItem): string =>
  reading == null ? '' : `${PREFIXES[media] ?? ''}${reading}`

/** Opens an item that is a live room. Returns false for other items. */
export const openLive = (item: LearningItem): boolean => {
  if (!item.userId || !item.code) return false
  QueryEnterpriseLiveBroadcastList(item)
  return true
}

export const openItem = (item: LearningItem): void => {
  if (openLive(item)) return
  const title = titleOf(item)
  if (!isLesson(item) || !item.url) {
    return openView('MineLearningHtml', {
      content: { url: learningCornerHTML(item), title, data: item, levelPage: 1 },
    })
  }
  learningApi.biz_learn_public_play(item.id)
  openView('MineLearningWordPlayerPage', { source: { uri: item.url }, icon: item.icon, titleStr: title })
}

export const openType = (type: LearningType): void => {
  d.LearningTypeData = type
  openView('MineLearningGardenManager')
}

export const reportShare = ({ id, title }: LearningItem): void =>
  radarCollect.getOfCurrentRadar('learning', {
    optType: 'learning',
    higherLevelCode: d.user?.code ?? '',
    visitor: `app${Date.now()}abc`,
    batchShare: getBatchShare({ userId: d.user?.id ?? '' }),
    scene: String(id),
    sceneText: title,
    operation: 'share',
  })
