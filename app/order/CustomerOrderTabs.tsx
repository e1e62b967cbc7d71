import { Page } from '../component/layout/Page'
import { LoginGate } from '../component/states/LoginGate'
import type { Tab } from '../component/tabs/TopTabBar'
import { TopTabs } from '../component/tabs/TopTabs'
import { useExitFrom } from '../core/hooks/useExitFrom'
import { goBackKeyOf } from '../core/routing/open'
import { d } from '../core/state'
import { CustomerOrderList } from './list/CustomerOrderList'
import { CustomerUnpaidOrderList } from './list/CustomerUnpaidOrderList'

export interface CustomerOrderTabsParams {
  /** `unpay` shows only what has to be paid. */
  orderType?: string
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

type Key = 'CustomerOrderManagerUnUsedTab' | 'CustomerOrderManagerPayTab'

function NewOrders({ isUnpaid }: { isUnpaid: boolean }) {
  const first = 'CustomerOrderManagerUnUsedTab'
  const tabs: Tab<Key>[] = isUnpaid
    ? [{ key: first, name: '未支付订单', count: d.customerUnPayRedDot }]
    : [
        { key: first, name: '未使用', count: d.customerUnUseDot },
        { key: 'CustomerOrderManagerPayTab', name: '未发货', count: d.customerUnSendDot },
      ]
  return (
    <Page back title="新订单" scroll={false}>
      <TopTabs
        tabs={tabs}
        first={first}
        renderPage={key =>
          isUnpaid ? (
            <CustomerUnpaidOrderList />
          ) : (
            <CustomerOrderList pageKey={key === first ? 'orderManagerUnUsedTab' : 'orderManagerPayTab'} />
          )
        }
      />
    </Page>
  )
}

/** The user's new orders: to be paid, or to be used and sent. */
export default function CustomerOrderTabs(params: CustomerOrderTabsParams) {
  // This stands outside of the `LoginGate`, so that a logout does not close the other screen.
  useExitFrom(goBackKeyOf(params))
  return <LoginGate view={() => <NewOrders isUnpaid={params.orderType === 'unpay'} />} />
}
