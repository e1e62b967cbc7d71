import { type ReactElement, type Ref, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { emptyTypes } from '../../component/states/emptyTypes'
import { failed, whyFailed } from '../../core/answer'
import type { Answer, Page } from '../../core/call'
import { useChange, useListen, useMount } from '../../core/hooks/lifetime'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { d } from '../../core/state'
import type { BatchOrder } from '../../core/types/order'
import { PagerList } from '../../large_list/PagerList'
import { addPage, NoPage, quietOrEmpty } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { OrderSkeleton } from './OrderSkeleton'

const GUEST = failed(401, 'auth.login.required', '')

const CHANGES = ['taskMerchantManage', 'waitPayPastDue'] as const

/** Asks the service for one page of orders. */
export type LoadOrders = (pageIndex: number, pageLimit: number) => Promise<Answer<Page<BatchOrder> | null>>

export interface OrderListViewHandle {
  /** Starts over from the first page; `clear` takes the present orders away for those of another query. */
  reLoad(clear?: boolean): Promise<void>
  getData(): readonly BatchOrder[]
  setListData(orders: readonly BatchOrder[]): void
}

export interface OrderListProps {
  ref?: Ref<OrderListViewHandle>
  loadPage: LoadOrders
  renderItem: (order: BatchOrder, index: number) => ReactElement | null
  ListHeaderComponent?: ReactElement
  emptyView?: ReactElement
  /** Called whenever the list shows other orders. */
  onOrders?: (orders: readonly BatchOrder[]) => void
  /** Number of orders on a page. */
  pageLimit?: number
  /** When a further page fails, the platform's reason stays out of the message. */
  isBrief?: boolean
}

/** The paged list under all lists of orders. It follows the changes of orders. */
export function OrderListView({
  ref,
  loadPage,
  renderItem,
  ListHeaderComponent,
  emptyView = <EmptyView emptyType={emptyTypes.EMPTY_ORDER} />,
  onOrders,
  pageLimit = 8,
  isBrief,
}: OrderListProps) {
  /** Number of pages that the next load brings at once. */
  const pages = useRef(1)

  const ask = async (pageIndex: number, limit: number) => {
    const answer = d.user ? await loadPage(pageIndex, limit) : GUEST
    if (!answer.success)
      throw new NoPage(`获取订单列表失败！${isBrief && pageIndex > 1 ? '' : whyFailed(answer.message)}`)
    return quietOrEmpty(answer)
  }

  /** Several pages come in one request, and those that the platform held back one by one. */
  const askForPages = async (count: number) => {
    const loaded = await ask(1, pageLimit * count)
    if (!loaded || loaded.last) return loaded
    let whole = Math.floor(loaded.rows.length / pageLimit)
    let { rows } = loaded
    while (whole < count) {
      const page = await ask(++whole, pageLimit)
      if (!page) return null
      rows = addPage(rows, page.rows)
      if (page.last) return { rows, last: true }
    }
    return { rows, last: false, next: whole + 1 }
  }

  const { pager, paging } = usePager<BatchOrder>(
    (pageIndex, isFirst) =>
      isFirst && pages.current > 1 ? askForPages(pages.current) : ask(pageIndex, pageLimit),
    { autoLoad: false },
  )

  const reLoad = async (clear = false) => {
    messageReq()
    pages.current = 1
    await pager.refresh(clear)
  }
  useMount(reLoad)
  useImperativeHandle(ref, () => ({
    reLoad,
    getData: () => pager.paging.items,
    setListData: orders => pager.setItems(orders),
  }))

  // After a change of orders, all loaded pages load again in one request, so that the list keeps its scroll
  // position.
  useListen(CHANGES, () => {
    pages.current = Math.max(1, Math.ceil(pager.paging.items.length / pageLimit))
    pager.refresh()
  })
  useListen('waitPayPastDue', messageReq)
  useChange(paging.items, () => onOrders?.(paging.items))

  return (
    <PagerList
      pager={{ refresh: reLoad, more: () => pager.more() }}
      paging={paging}
      renderItem={renderItem}
      keyExtractor={({ id, modifiedTime }) => `${id}-${modifiedTime}`}
      // A page has only two or three screens of orders.
      nearness={1}
      header={
        <>
          {ListHeaderComponent}
          <View style={{ height: w1(10) }} />
        </>
      }
      skeleton={() => <OrderSkeleton />}
      renderEmpty={() => emptyView}
    />
  )
}
