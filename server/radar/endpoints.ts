import { radarCalls } from '../../app/core/calls/radar'
import { answers, type Handler } from '../core/answers'
import { piece } from '../core/world'

interface Visit {
  kind: string
  visitorId: string
  /** What the client reported, as texts. */
  record: Record<string, string | undefined>
  time: number
}

/** What people looked at; views come every five seconds of a visit. */
export const visits = piece((): Visit[] => [])

const note =
  (kind: string): Handler =>
  (record, { world, user }) => {
    visits(world).push({ kind, visitorId: user.id, record, time: world.now() })
    return null
  }

export const radarEndpoints = answers(radarCalls, {
  collect_pingClerkView: note('clerk'),
  collect_pingGoodView: note('goods'),
  collect_pingLiveView: note('live'),
  collect_pingMerchantView: note('merchant'),
  collect_pingNewsView: note('news'),
  collect_learning_collectOperation: note('learning'),
  collect_collectLiveSpeak: note('liveSpeak'),
  collect_collectSceneType: note('sceneType'),
})
