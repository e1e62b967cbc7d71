import { radarCalls, type ViewRecord } from './calls/radar'
import { interfaceGlobals } from './interfaceGlobals'
import { service } from './service'
import { d } from './state'
import { getBatchShare } from './utils/batchShare'

const calls = service(radarCalls)
const EVERY = 5000

const views = {
  clerk: calls.collect_pingClerkView,
  goods: calls.collect_pingGoodView,
  live: calls.collect_pingLiveView,
  merchant: calls.collect_pingMerchantView,
  dynamic: calls.collect_pingNewsView,
}

const single = {
  learning: calls.collect_learning_collectOperation,
  liveSpeak: calls.collect_collectLiveSpeak,
  orderType: calls.collect_collectSceneType,
}

/** The one timer of the client: only the page opened last is followed. */
let timer: ReturnType<typeof setInterval> | undefined

const cancelRadarCollect = (): void => {
  clearInterval(timer)
  timer = undefined
}

const ping = (kind: keyof typeof views, record: ViewRecord, h5Once?: number) => {
  const userId = d.user?.id
  if (!userId) return
  Object.assign(record, { batchShare: getBatchShare({ userId }), h5Once, stayTime: EVERY })
  views[kind]?.(record)
}

/** Tells enterprises who looks at what, how long, and who led him there. */
export const radarCollect = {
  /**
   * Reports a page every five seconds while it is open; `h5Once` is when it opened. The kinds of `single`
   * are reported once, and end the reports of the page on which they happen.
   */
  getOfCurrentRadar(
    kind: keyof typeof views | keyof typeof single,
    record: ViewRecord,
    h5Once?: number,
  ): void {
    cancelRadarCollect()
    if (kind in single) {
      single[kind as keyof typeof single](record)
      return
    }
    const report = () => ping(kind as keyof typeof views, record, h5Once)
    report()
    timer = setInterval(report, EVERY)
  },

  cancelRadarCollect,

  /** Notes the card through which the visitor goes on, so that the next pages credit it. */
  routingRecord(kind: string, cardId: string): void {
    interfaceGlobals.RadarJumpRoutingRecord = kind
    interfaceGlobals.RadarJumpRoutingRecordCuId = cardId
  },

  routingRecordRemove(): void {
    radarCollect.routingRecord('', '')
  },
}
