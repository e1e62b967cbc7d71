import { payCalls } from '../core/calls/payCalls'
import { PAY_OFF } from '../core/config'
import { service } from '../core/service'
import { memberCalls } from './calls'

const { testBalanceRecharge, ...members } = service(memberCalls)
const { memberRecharge } = service({ memberRecharge: payCalls.memberRecharge })

/** The services of the member cards: levels, coupons, points, balances charged in advance. */
export const vipApi = {
  ...members,
  memberBalanceRecharge: PAY_OFF === 'test' ? testBalanceRecharge : memberRecharge,
}
