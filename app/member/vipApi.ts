import { memberBalanceRecharge } from '../core/memberRecharge'
import { service } from '../core/service'
import { memberCalls } from './calls'

/** The services of the member cards: levels, coupons, points, balances charged in advance. */
export const vipApi = { ...service(memberCalls), memberBalanceRecharge }
