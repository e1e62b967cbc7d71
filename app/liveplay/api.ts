import { cardCalls } from '../core/calls/cards'
import { catalogueCalls } from '../core/calls/catalogue'
import { goodsCalls } from '../core/calls/goods'
import { merchantHomeCalls } from '../core/calls/merchantHome'
import { merchantCalls } from '../core/calls/merchants'
import { service } from '../core/service'
import { liveCalls, memberCalls, recordingCalls } from './calls'

export const liveApi = service({ ...liveCalls, ...memberCalls })
export const recordingApi = service(recordingCalls)

/** Services for the enterprise of a live room and its goods. */
export const storeApi = service({
  ...cardCalls,
  ...catalogueCalls,
  ...goodsCalls,
  ...merchantCalls,
  ...merchantHomeCalls,
})
