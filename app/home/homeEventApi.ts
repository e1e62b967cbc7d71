import { feedCalls } from '../core/calls/feeds'
import { goodsCalls } from '../core/calls/goods'
import { service } from '../core/service'

/** The services behind the feeds of the home. */
export const homeEventApi = service({
  eventFastPageAsync: goodsCalls.eventFastPage,
  merchantLiveListAsync: feedCalls.merchantLiveListAsync,
  eventFastSpecialPageAsync: feedCalls.eventFastSpecialPageAsync,
  getVideoListAsync: feedCalls.getVideoListAsync,
})
