import { useState } from 'react'
import { useListen } from '../core/hooks/lifetime'
import { useExitFrom } from '../core/hooks/useExitFrom'
import { goBackKeyOf, openView } from '../core/routing/open'
import { d } from '../core/state'
import { CustomerOrderList } from './list/CustomerOrderList'
import { OrderBook } from './list/OrderBook'
import { type OrderPageKey, orderPages } from './list/orderPages'

export interface CustomerOrderManagerParams {
  /** The page to begin with. */
  tabName?: string
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

const keys = Object.keys(orderPages) as OrderPageKey[]

/** The tabs with the present counts of the message centre. */
const countedTabs = () =>
  keys.map(key => {
    const { name, counter } = orderPages[key]
    return { key, name, count: counter && Number(d.personalMsgTipsData[counter] ?? 0) }
  })

/** All orders of the user, page by page. */
export default function CustomerOrderManager(params: CustomerOrderManagerParams) {
  const [tabs, setTabs] = useState(countedTabs)
  useListen('msgCenter_orderUserCountChange', () => setTabs(countedTabs()))
  useExitFrom(goBackKeyOf(params))
  return (
    <OrderBook
      hint="搜索我的订单"
      onSearch={() => openView('SearchListInOrder', { type: 'user' })}
      tabs={tabs}
      first={keys.find(key => key === params.tabName) ?? 'AllTab'}
      renderPage={key => <CustomerOrderList pageKey={key} />}
    />
  )
}
