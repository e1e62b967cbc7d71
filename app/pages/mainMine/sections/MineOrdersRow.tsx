import MessageSquareReply from 'lucide-react-native/icons/message-square-reply'
import PackageCheck from 'lucide-react-native/icons/package-check'
import PackageOpen from 'lucide-react-native/icons/package-open'
import TicketCheck from 'lucide-react-native/icons/ticket-check'
import WalletMinimal from 'lucide-react-native/icons/wallet-minimal'
import { useData } from '../../../core/hooks/useData'
import { openView } from '../../../core/routing/open'
import type { MessageCounters } from '../../../core/types/counters'
import type { BatchOrder, OrderRole } from '../../../core/types/order'
import { WorkbenchCard } from '../card/WorkbenchCard'
import type { GridEntry } from '../gridEntry'
import { section } from '../section'

const entry = (
  name: string,
  counter: keyof MessageCounters,
  tabName: string,
  icon: GridEntry['icon'],
  key: GridEntry['key'] = 'CustomerOrderManager',
) => ({ name, counter, key, options: { tabName }, icon })

const ORDERS = [
  entry('待支付', 'orderUserUnPayCount', 'orderUserUnPayCount', WalletMinimal),
  entry('待核销', 'orderUserUnUsedCount', 'orderManagerUnUsedTab', TicketCheck),
  entry('待发货', 'orderUserUnExpressCount', 'orderManagerPayTab', PackageOpen),
  entry('待收货', 'orderUserUnTakeCount', 'orderManagerUnTakeTab', PackageCheck),
  entry(
    '售后',
    'orderUserAfterSaleCount',
    'orderManagerIssueTab',
    MessageSquareReply,
    'CustomerOrderManagerIssueTab',
  ),
]

/** The links to the user's own orders, by their state. */
export const MineOrdersRow = section(['navigate'], function MineOrdersRow({ navigate }) {
  const counters = useData('personalMsgTipsData')
  return (
    <WorkbenchCard
      title="我的订单"
      link="全部订单"
      onPress={() => navigate({ key: 'CustomerOrderManager' })}
      entries={ORDERS.map(({ counter, ...order }) => ({
        ...order,
        redNum: Number(counters[counter] ?? 0),
      }))}
      navigate={navigate}
      columns={ORDERS.length}
    />
  )
})

/** Opens an order as its buyer or its seller sees it. `permissionCode` names the enterprise for which the user acts. */
export const openOrderDetail = (
  order: (Partial<BatchOrder> & { pageKey?: string }) | null | undefined,
  side: OrderRole,
  permissionCode?: string,
): void => {
  if (!order?.code) return
  const orderCode = order.code
  if (side === 'merchant') openView('MerchantOrderDetail', { orderCode, orderData: order, permissionCode })
  if (side === 'customer') openView('CustomerOrderDetail', { orderCode, pageKey: order.pageKey })
}
