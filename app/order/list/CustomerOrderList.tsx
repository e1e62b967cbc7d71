import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyKind, emptyTypes } from '../../component/states/emptyTypes'
import { MultiStateView } from '../../component/states/MultiStateView'
import { useScreen } from '../../core/hooks/useScreen'
import { isMerchantCheckIn } from '../../core/merchantTypes'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { toggledIn } from '../../core/utils/lists'
import type { AnyOrder } from '../../core/utils/orderLines'
import { OrderCard } from '../card/OrderCard'
import { type OrderCommand, orderCommands } from '../commands/orderCommands'
import { runCommand } from '../commands/runCommand'
import { QRCodeView } from '../QRCodeView'
import { memberOrderApi } from '../services/memberOrderApi'
import { BatchPayBar } from './BatchPayBar'
import {
  type LoadOrders,
  type OrderListProps,
  OrderListView,
  type OrderListViewHandle,
} from './OrderListView'
import { listedKinds, type OrderPageKey, orderPages, type StorePageKey } from './orderPages'

export interface CustomerOrderListHandle {
  reLoad(clear?: boolean): void
  /** Searches the orders for a word. */
  setKeyWord(text: string): void
}

interface Props extends Partial<Pick<OrderListProps, 'loadPage' | 'ListHeaderComponent' | 'pageLimit'>> {
  ref?: Ref<CustomerOrderListHandle>
  pageKey?: OrderPageKey
  /** The page on which the owner of a shop finds its orders of the same kind. */
  storePage?: StorePageKey
  /** Reported with a chat that is opened from here. */
  AnalyticsTypeIMStr?: string
}

/** One page of a buyer's orders, with all that can be done there. */
export function CustomerOrderList({
  ref,
  pageKey = 'AllTab',
  storePage = pageKey,
  loadPage,
  ListHeaderComponent,
  pageLimit,
  AnalyticsTypeIMStr,
}: Props) {
  const { key: screenKey } = useScreen()
  const list = useRef<OrderListViewHandle>(null)
  const keyword = useRef('')
  const [isBusy, setBusy] = useState(false)
  /** Codes of the orders to pay together. */
  const [ticked, setTicked] = useState<readonly string[]>([])
  /** The order whose voucher is on show. */
  const [shown, setShown] = useState<AnyOrder | null>(null)

  const reLoad = (clear?: boolean) => {
    list.current?.reLoad(clear)
  }
  useImperativeHandle(ref, () => ({
    reLoad,
    setKeyWord(text) {
      keyword.current = text
      reLoad(true)
    },
  }))

  const loadOwnPage: LoadOrders = (pageIndex, limit) =>
    memberOrderApi.getMemberOrders({
      ...orderPages[pageKey].params,
      pageIndex,
      pageLimit: limit,
      keyword: keyword.current,
      typeCodes: listedKinds,
    })

  /** Unticks the orders that can no longer be paid. */
  const keepTicks = (orders: readonly BatchOrder[]) => {
    const payable = orders.filter(({ status }) => status === orderStatus.unpaid).map(({ code }) => code)
    setTicked(now => now.filter(code => payable.includes(code)))
  }

  const pay = (orders: AnyOrder[]) =>
    openView('WalletPaymentOfOrders', { oderData: orders as BatchOrder[], go_back_key: screenKey })

  const remove = ({ code }: AnyOrder) => {
    const orders = list.current?.getData() ?? []
    list.current?.setListData(orders.filter(order => order.code !== code))
  }

  const run = (command: OrderCommand, done?: (order: AnyOrder) => void) => (order: AnyOrder) =>
    runCommand(command, order, { busy: setBusy, done: () => done?.(order) })

  /** Owners of a shop look here for its orders, too. A public office has none. */
  const hasShop = isMerchantCheckIn() && d.user?.merchantType !== 'official'
  const ownerEmptyView = (
    <EmptyView
      picture="order"
      noticeString={`${emptyKind(emptyTypes.EMPTY_ORDER).text}\n这里是您自己购买的，点此查看店铺的订单`}
      callBack={() => openView('MerchantOrderManager', { jumpTabName: storePage })}
    />
  )

  const renderOrder = (order: BatchOrder) => (
    <OrderCard
      data={{ ...order, isCheckBox: ticked.includes(order.code) }}
      pageKey={pageKey}
      onTick={({ code }) => setTicked(now => toggledIn(now, code))}
      onPay={one => pay([one])}
      // The page of all orders keeps a cancelled one.
      onCancel={run(orderCommands.cancel, pageKey === 'AllTab' ? undefined : remove)}
      onReceive={run(orderCommands.receive)}
      onShowCode={setShown}
      onHide={run(orderCommands.hide, remove)}
      AnalyticsTypeIMStr={AnalyticsTypeIMStr}
    />
  )

  const tickedOrders =
    pageKey === 'orderUserUnPayCount' && ticked.length
      ? (list.current?.getData() ?? []).filter(({ code }) => ticked.includes(code))
      : []
  return (
    <MultiStateView
      status={isBusy ? 'loading' : 'content'}
      renderContentView={() => (
        <View style={styles.page}>
          <OrderListView
            ref={list}
            loadPage={loadPage ?? loadOwnPage}
            ListHeaderComponent={ListHeaderComponent}
            pageLimit={pageLimit}
            isBrief={Boolean(loadPage)}
            emptyView={hasShop ? ownerEmptyView : undefined}
            onOrders={keepTicks}
            renderItem={renderOrder}
          />
          {tickedOrders.length > 0 && <BatchPayBar orders={tickedOrders} onPay={() => pay(tickedOrders)} />}
          <QRCodeView orderCode={shown?.code} onClose={() => setShown(null)} />
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
