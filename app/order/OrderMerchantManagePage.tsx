import { type ReactElement, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { DateRangePicker } from '../component/inputs/DateRangePicker'
import { Page } from '../component/layout/Page'
import { useScreen } from '../core/hooks/useScreen'
import { openView } from '../core/routing/open'
import { d } from '../core/state'
import type { BatchOrder } from '../core/types/order'
import { secondsOfDays } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'
import { MerchantOrderItem } from './card/MerchantOrderItem'
import { PermissionOrderItem } from './card/PermissionOrderItem'
import { SellerActions, type SellerActionsHandle } from './commands/SellerActions'
import { type LoadOrders, OrderListView, type OrderListViewHandle } from './list/OrderListView'
import { listedKinds, type StorePageKey, storePages } from './list/orderPages'
import { sellerLists } from './list/sellerLists'
import { getIsChannel, getIsOnshelfStore } from './orderParties'
import { orderApi } from './services/orderApi'
import { storeOrderApi } from './services/storeOrderApi'

export interface OrderMerchantManagePageParams {
  permissionPageKey?: StorePageKey
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
}

export interface OrderFinderHandle {
  setKeyWord(text: string): void
}

interface Props extends OrderMerchantManagePageParams {
  ref?: Ref<OrderFinderHandle>
  pageKey?: StorePageKey
  header?: ReactElement
}

/** A list of an enterprise's orders, with all that can be done there: a tab, or one of the `sellerLists`. */
export default function OrderMerchantManagePage({
  ref,
  pageKey = 'AllTab',
  permissionPageKey,
  permissionCode,
  header,
}: Props) {
  const settings = sellerLists[useScreen().name ?? '']
  const page = (permissionCode && permissionPageKey) || pageKey
  const viewer = permissionCode ?? d.user?.merchantCode
  const actions = useRef<SellerActionsHandle>(null)
  const list = useRef<OrderListViewHandle>(null)
  const keyword = useRef('')
  const days = useRef<{ startTime?: string; endTime?: string }>({})
  const [isBusy, setBusy] = useState(false)

  useImperativeHandle(ref, () => ({
    setKeyWord(text) {
      keyword.current = text
      list.current?.reLoad(true)
    },
  }))

  const chooseDays = (start?: Date, end?: Date) => {
    days.current = secondsOfDays(start, end)
    list.current?.reLoad(true)
  }

  const loadPage: LoadOrders = (pageIndex, pageLimit) => {
    const paging = { pageIndex, pageLimit }
    const merchantCode = d.user?.merchantCode
    if (settings) {
      const listed = { ...settings.query, ...paging, ...days.current, storeCode: permissionCode }
      if (settings.service === 'store') return storeOrderApi.getStoreOrders(listed)
      if (settings.service === 'delegated') return orderApi.customer_order_store_page(listed)
      return orderApi.customer_order_storetask_page({ merchantCode, ...paging })
    }
    if (page === 'waitHandleAllTab') return storeOrderApi.getUnreadOrders({ merchantCode, ...paging })
    return storeOrderApi.getStoreOrders({
      ...storePages[page].params,
      ...paging,
      ...days.current,
      keyword: keyword.current,
      typeCodes: listedKinds,
      storeCode: permissionCode,
    })
  }

  /** Marks an order as read in the list only; the platform is not told. */
  const markRead = ({ code }: AnyOrder) => {
    const read = (order: BatchOrder): BatchOrder => ({
      ...order,
      ...(getIsChannel(order, viewer) && { isStoreReaded: 1 }),
      ...(getIsOnshelfStore(order, viewer) && { isOnshelfReaded: 1 }),
    })
    const orders = list.current?.getData() ?? []
    list.current?.setListData(orders.map(order => (order.code === code ? read(order) : order)))
  }

  const openOrder = (order: AnyOrder) => {
    if (!order.code) return
    markRead(order)
    openView('MerchantOrderDetail', { orderCode: order.code, permissionCode })
  }

  const isDelegated = settings?.service === 'delegated'
  const followsDays = settings ? settings.service === 'store' : page !== 'waitHandleAllTab'
  const Item = isDelegated ? PermissionOrderItem : MerchantOrderItem
  const title = settings?.title ?? (permissionCode && storePages[page].name)
  return (
    <Page
      back={Boolean(title)}
      title={title || undefined}
      status={isBusy ? 'loading' : 'content'}
      scroll={false}
    >
      {followsDays && <DateRangePicker onChange={chooseDays} />}
      <OrderListView
        ref={list}
        loadPage={loadPage}
        renderItem={order => (
          <Item
            data={order}
            permissionCode={permissionCode}
            onPress={openOrder}
            onAction={(name, acted) => actions.current?.run(name, acted)}
          />
        )}
        pageLimit={isDelegated ? 20 : 8}
        isBrief={isDelegated}
        ListHeaderComponent={header}
      />
      <SellerActions ref={actions} permissionCode={permissionCode} onBusy={setBusy} />
    </Page>
  )
}
