import { payCalls, testPayCalls } from './calls/payCalls'
import { PAY_OFF } from './config'
import { service } from './service'

/** Charges the member balance with one enterprise; a test environment has its own address for it. */
export const memberBalanceRecharge =
  PAY_OFF === 'test' ? service(testPayCalls).testBalanceRecharge : service(payCalls).memberRecharge
