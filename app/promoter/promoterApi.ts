import { service } from '../core/service'
import { applicationCalls, promotionBillCalls, relationCalls } from './calls'

export const promoterApi = service({ ...applicationCalls, ...relationCalls, ...promotionBillCalls })
