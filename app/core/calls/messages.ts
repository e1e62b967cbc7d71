import { CLOUD_URL, get, gives, givesNothing, params, post, REMOTE_URL } from '../call'
import type { MessageCounters } from '../types/counters'

export const messageCalls = {
  /** Everything that waits for the user. */
  messageUnReadCountTips: get(
    `${REMOTE_URL}/message/unread/tips`,
    () => ({}),
    gives<Partial<MessageCounters>>,
  ),
  setSettlementMessageRead: post(
    `${REMOTE_URL}/message/settlement/read`,
    params<{ mode: 'order' | 'merchant'; updateAudited: 1 }>,
    givesNothing,
    'reads',
  ),
  productAgentSetRead: post(
    `${REMOTE_URL}/product/agent/read`,
    params<Record<string, string | number>>,
    givesNothing,
    'reads',
  ),
  clerk_user_exchange_setRead: post(
    `${CLOUD_URL}/exchange/read`,
    (userId: string) => ({ userId }),
    givesNothing,
    'reads',
  ),
  /** Binds a number over which two people can call without seeing each other's. */
  dyplsInfo: post(
    `${REMOTE_URL}/privacy/call`,
    params<{ caller: string; callee: string; passed: string; expires: string }>,
    gives<string>,
    'reads',
  ),
}
