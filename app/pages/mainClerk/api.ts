import type { Answer } from '../../core/call'
import { cardApplicationCalls } from '../../core/calls/cardApplications'
import { cardHolderCalls } from '../../core/calls/cardHolder'
import { cardCalls } from '../../core/calls/cards'
import { merchantCalls } from '../../core/calls/merchants'
import { myCardCalls } from '../../core/calls/myCards'
import { shareCalls } from '../../core/calls/share'
import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { customerRadarCalls } from '../../customerData/calls'
import { loadedRows } from '../../large_list/PagerList'
import type { Loaded } from '../../large_list/paging'
import {
  addressBookCalls,
  browsingRecordCalls,
  clerkListCalls,
  dailyPosterCalls,
  occasionCalls,
  partnerCalls,
} from './calls'

/** The service members that the card tab and its screens call. */
export const api = service({
  ...clerkListCalls,
  ...addressBookCalls,
  ...browsingRecordCalls,
  ...partnerCalls,
  ...occasionCalls,
  ...dailyPosterCalls,
  ...myCardCalls,
  ...cardCalls,
  searchHolder: cardHolderCalls.clerk_clerksituation_getClerkSituationSearch,
  clerk_apply_list: cardApplicationCalls.clerk_apply_list,
  merchantInfo: merchantCalls.merchantInfo,
  getClerkCustomerList: customerRadarCalls.getClerkCustomerList,
  getBatchId: shareCalls.getBatchId,
})

export const PAGE_SIZE = 20
export const NO_DATA = '获取不到数据'

/** A list that arrives whole, for a `Pager`. A failure is told with `failure`, else with its own message. */
export const allRowsOf = <T>(answer: Answer<T[] | null>, failure?: string): Loaded<T> => ({
  ...loadedRows(answer, PAGE_SIZE, failure),
  last: true,
})

/** The user's own enterprise has passed its check-in, and has not expired. */
export const isInForce = (): boolean => Number(d.user?.merchantTypeStatus) === MERCHANT_STATUS_PSAA

export const ownsEnterprise = (): boolean =>
  isInForce() || Number(d.user?.merchantTypeStatus) === MERCHANT_STATUS_PASTDUE

/** Resolves to null when the user who asked has signed out meanwhile. */
export const ofThisUser = async <T>(request: Promise<T>): Promise<T | null> => {
  const session = sessionNumber()
  const answer = await request
  return isCurrent(session) ? answer : null
}
