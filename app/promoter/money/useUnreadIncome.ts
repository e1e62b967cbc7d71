import { useEffect, useState } from 'react'
import { listen } from '../../core/events'
import { d } from '../../core/state'

/** How many bills of promotion income the user has not seen. */
export const useUnreadIncome = (): number => {
  const [count, setCount] = useState(d.personalMsgTipsData?.promotionRevenueBillCount ?? 0)
  useEffect(() => listen('msgCenter_unread_promotionWalletBillCount', setCount), [])
  return count
}
