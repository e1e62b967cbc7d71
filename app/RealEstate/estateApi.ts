import { goodsCalls } from '../core/calls/goods'
import { service } from '../core/service'
import { estateCalls } from './calls'

export const estateApi = service({ ...estateCalls, eventStorePage: goodsCalls.eventFastHomePage })
