import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { advertCalls, applyCalls } from './calls'

export const advertApi = service(advertCalls)
export const applyApi = service(applyCalls)
export const { internalRewardEventPage } = service(goodsCalls)
