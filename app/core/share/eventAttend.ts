import { goodsCalls } from '../calls/goods'
import { service } from '../service'
import { d } from '../state'
import type { GoodsEvent, PlayType } from '../types/goods'

const { originalEvent_attend, rebateEvent_attend, inRewardEvent_attend } = service({
  originalEvent_attend: goodsCalls.originalEvent_attend,
  rebateEvent_attend: goodsCalls.rebateEvent_attend,
  inRewardEvent_attend: goodsCalls.inRewardEvent_attend,
})

const calls: Partial<Record<PlayType, typeof originalEvent_attend>> = {
  original: originalEvent_attend,
  universalRebate: rebateEvent_attend,
  inreward: inRewardEvent_attend,
}

/** Takes part in an offer that was shared. Undefined for play types in which nobody does, and for a guest. */
export const eventAttend = ({ code, typeCode }: Pick<GoodsEvent, 'code' | 'typeCode'>) =>
  d.user ? calls[typeCode]?.(code) : undefined
