import { givesNothing, type Params, post, REMOTE_URL } from '../call'

/** What a visitor looked at, for how long, and what led him there. */
export interface ViewRecord extends Params {
  merchantCode?: string
  userId?: string
  scene?: string
  sceneDT?: string
  pageDescribe?: string
  progress?: number
  visitor?: string
  higherLevelCode?: string
  clerkId?: string
  productCode?: string
  eventCode?: string
  newsId?: string
  channelCode?: string
  /** The visitor's share batch. It is set at every ping, like the two that follow. */
  batchShare?: string
  /** When the page opened. */
  h5Once?: number
  /** The time that one ping stands for. */
  stayTime?: number
}

const collect = (path: string) =>
  post(`${REMOTE_URL}/radar/collect/${path}`, (record: ViewRecord) => record, givesNothing, 'reads')

export const radarCalls = {
  collect_pingClerkView: collect('clerk'),
  collect_pingGoodView: collect('goods'),
  collect_pingLiveView: collect('live'),
  collect_pingMerchantView: collect('merchant'),
  collect_pingNewsView: collect('news'),
  collect_learning_collectOperation: collect('learning'),
  collect_collectLiveSpeak: collect('liveSpeak'),
  collect_collectSceneType: collect('sceneType'),
}
