import { useState } from 'react'
import { useListen } from '../../core/hooks/lifetime'
import { d } from '../../core/state'

/** How many bills of promotion income the user has not seen. */
export const useUnreadIncome = (): number => {
  const [count, setCount] = useState(d.personalMsgTipsData?.promotionRevenueBillCount ?? 0)
  useListen('msgCenter_unread_promotionWalletBillCount', setCount)
  return count
}
