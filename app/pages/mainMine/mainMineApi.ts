/*
 * Gathers the requests of the mine tab in one object. Some members are unwrapped by `payload` into
 * a promise of the bare data, while others are passed on as they are, so callers must know which
 * form they get.
 */
import { profile } from '../../core/account/profile'
import type { Answer, Failure, Success } from '../../core/call'
import { orderCalls } from '../../core/calls/orders'
import { sessionCalls } from '../../core/calls/session'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import { workbenchCalls } from './calls'

const calls = service({
  ...workbenchCalls,
  personalInfoDetail: sessionCalls.personalInfoDetail,
  cancel: orderCalls.cancel,
  hide: orderCalls.hide,
})

/**
 * Takes the parameter type from the call itself, so the wrappers follow when a call changes.
 */
type Ask<Member extends (...all: any[]) => unknown> = Parameters<Member>[0]

/** The payload, whatever it is; a failure rejects with its own. */
const payload = async <Out>(
  asked: Promise<Answer<Out>>,
  onFailure?: (answer: Answer<Out>) => void,
): Promise<Out> => {
  // A request that itself rejects passes straight through, without `onFailure`.
  const answer = await asked
  if (answer.success) return answer.data
  // The callback only observes, here for logging; the promise rejects all the same. What is thrown
  // is the answer's data, not an Error, so a catch cannot count on a message.
  onFailure?.(answer)
  throw answer.data
}

/** The services of the mine tab. */
export const mainMineApi = {
  /** The user's own record, which says what his workbench offers. */
  getMerchantConfig: ({ userId }: { userId: string }) => payload(calls.personalInfoDetail(userId)),
  getAuthInUser: (of: Ask<typeof calls.getAuthInUser>) =>
    payload(calls.getAuthInUser(of), ({ data }) => console.log('错误:', data)),
  getOverview: (of: Ask<typeof calls.getOverview>) => payload(calls.getOverview(of)),
  getManagementSas: (of: Ask<typeof calls.getManagementSas>) => payload(calls.getManagementSas(of)),
  getMainStoreSas: (of: Ask<typeof calls.getMainStoreSas>) =>
    payload(calls.getMainStoreSas(of), ({ resultCode }) => console.warn(resultCode)),
  getLastLogisticsByUser: () => payload(calls.getLastLogisticsByUser()),
  getLastLogisticsByBusiness: (of: Ask<typeof calls.getLastLogisticsByBusiness>) =>
    payload(calls.getLastLogisticsByBusiness(of)),

  mineCounts: calls.mineCounts,
  getStatistics: calls.getStatistics,
  getOrderCount: calls.getOrderCount,
  getSettlementSum,
  /** Reloads the user's record and keeps it. */
  getProfile: (success?: Success<User> | null, failure?: Failure | null, userId = d.user?.id ?? '') =>
    profile(success, failure, userId),
  customer_order_cancel: calls.cancel,
  customer_order_hide: calls.hide,
}
