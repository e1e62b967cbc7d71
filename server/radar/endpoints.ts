import { radarCalls } from '../../app/core/calls/radar'
import { answers, type Handler } from '../core/answers'
import { piece } from '../core/world'
import { countPlay } from '../shortVideos/plays'
import { linkVisitor } from './leads'
import { tellOfVisit } from './visitorMessages'
import { noteVisit, type Report, type VisitKind } from './visits'

interface Action {
  kind: 'learning' | 'liveSpeak' | 'sceneType'
  visitorId: string
  record: Report
  time: number
}

/** What people did, as opposed to what they looked at. Each is reported once, and is no visit. */
export const actions = piece((): Action[] => [])

const visit =
  (kind: VisitKind): Handler =>
  (record, { world, user }) => {
    const begun = noteVisit(world, kind, user.id, record)
    if (!begun) return null
    linkVisitor(world, begun)
    tellOfVisit(world, begun)
    return null
  }

const action =
  (kind: Action['kind']): Handler =>
  (record, { world, user }) => {
    actions(world).push({ kind, visitorId: user.id, record, time: world.now() })
    return null
  }

export const radarEndpoints = answers(radarCalls, {
  collect_pingClerkView: visit('clerk'),
  collect_pingGoodView: visit('goods'),
  collect_pingLiveView: visit('live'),
  collect_pingMerchantView: visit('merchant'),
  collect_pingNewsView(record, context) {
    visit('news')(record, context)
    countPlay(context.world, record.newsId)
    return null
  },
  /** The garden is open to guests, who have no id. */
  collect_learning_collectOperation(record, { world, visitor }) {
    actions(world).push({ kind: 'learning', visitorId: visitor?.id ?? '', record, time: world.now() })
    return null
  },
  collect_collectLiveSpeak: action('liveSpeak'),
  collect_collectSceneType: action('sceneType'),
})
