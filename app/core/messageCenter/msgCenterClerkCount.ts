import { messageCalls } from '../calls/messages'
import { service } from '../service'
import { d } from '../state'
import type { MessageCounters } from '../types/counters'
import { isBusiness, keepCount, keepTotal, sum, withCounter } from './kept'

const { clerk_user_exchange_setRead } = service({
  clerk_user_exchange_setRead: messageCalls.clerk_user_exchange_setRead,
})

/** Updates the counters of the card tab: applications for cards and for exchanges. */
const setMainClerkTabMsg = (record: Partial<MessageCounters>): void => {
  if (isBusiness()) {
    keepCount(record, 'clerkApplyCount', 'msgCenter_clerkApplyCount')
    keepCount(record, 'exchangeClerkApplyCount', 'msgCenter_exchangeClerkApplyCount')
  }
  const total = isBusiness() ? sum(record, ['clerkApplyCount', 'exchangeClerkApplyCount']) : 0
  keepTotal('msgCenter_clerkAllCount', total)
}

export const msgCenterClerkCount = {
  setMainClerkTabMsg,
  getClerkApplyCount: () => d.personalMsgTipsData.clerkApplyCount ?? 0,
  getExchangeClerkApplyCount: () => d.personalMsgTipsData.exchangeClerkApplyCount ?? 0,
  /** Counts one card application less, when the user has answered it. */
  clerkApplyNumOp: () => setMainClerkTabMsg(withCounter('clerkApplyCount', count => count - 1)),
  exchangeClerkApplySetRead() {
    if (!d.user) return
    setMainClerkTabMsg(withCounter('exchangeClerkApplyCount', () => 0))
    clerk_user_exchange_setRead(d.user.id)
  },
}
