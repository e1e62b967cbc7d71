import { get, gives, givesNothing, params, post } from '../call'
import type { MessageCounters } from '../types/counters'

export const messageCalls = {
  /** Everything that waits for the user. */
  messageUnReadCountTips: get('/remote/message/unread/tips', () => ({}), gives<Partial<MessageCounters>>),
  setSettlementMessageRead: post(
    '/remote/message/settlement/read',
    params<{ mode: 'order' | 'merchant'; updateAudited: 1 }>,
    givesNothing,
  ),
  productAgentSetRead: post(
    '/remote/product/agent/read',
    params<Record<string, string | number>>,
    givesNothing,
  ),
  clerk_user_exchange_setRead: post(
    '/cloud/clerk/exchange/read',
    (userId: string) => ({ userId }),
    givesNothing,
  ),
  /** Binds a number over which two people can call without seeing each other's. */
  dyplsInfo: post(
    '/remote/privacy/call',
    (caller: string, callee: string, passed: string, expires: string) => ({
      caller,
      callee,
      passed,
      expires,
    }),
    gives<string>,
  ),
}
