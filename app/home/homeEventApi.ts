import { givesPage, type Page, type Params } from '../core/call'
import { feedCalls } from '../core/calls/feeds'
import { goodsCalls } from '../core/calls/goods'
import { service } from '../core/service'
import type { GoodsEvent } from '../core/types/goods'

/** An answer without a list tells nothing of the goods: those that are shown stay. */
const pageOrNothing = (payload: Page<GoodsEvent> | GoodsEvent[] | null, sent: Params) =>
  Array.isArray(payload) || payload?.list ? givesPage(payload, sent) : null

/** The services behind the feeds of the home. */
export const homeEventApi = service({
  eventFastPageAsync: { ...goodsCalls.eventFastPage, answer: pageOrNothing },
  merchantLiveListAsync: feedCalls.merchantLiveListAsync,
  eventFastSpecialPageAsync: feedCalls.eventFastSpecialPageAsync,
  getVideoListAsync: feedCalls.getVideoListAsync,
})
