import { createRef, type ReactElement } from 'react'
import { DateRangePicker } from '../component/inputs/DateRangePicker'
import { Page } from '../component/layout/Page'
import { d } from '../core/state'
import type { BatchOrder } from '../core/types/order'
import { format } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'
import { BaseScreen } from '../shell/BaseScreen'
import { MerchantOrderItem } from './card/MerchantOrderItem'
import { PermissionOrderItem } from './card/PermissionOrderItem'
import { SellerActions } from './commands/SellerActions'
import { OrderListView, type OrderPageRequest } from './list/OrderListView'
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

interface State {
  status: 'content' | 'loading'
}

/** A list of an enterprise's orders, with all that can be done there: a tab, or one of the `sellerLists`. */
export default class OrderMerchantManagePage extends BaseScreen<
  OrderMerchantManagePageParams,
  State,
  { pageKey?: StorePageKey; header?: ReactElement }
> {
  state: State = { status: 'content' }
  private settings = sellerLists[this.props.route?.name ?? '']
  private actions = createRef<SellerActions>()
  private list = createRef<OrderListView>()
  private keyword = ''
  private days: { startTime?: string; endTime?: string } = {}

  private get page(): StorePageKey {
    const { permissionPageKey, permissionCode } = this.params
    return (permissionCode && permissionPageKey) || this.props.pageKey || 'AllTab'
  }

  setKeyWord(text: string): void {
    this.keyword = text
    this.list.current?.reLoad(true)
  }

  private choose = (start: Date, end: Date) => {
    this.days = {
      startTime: `${format(start, 'YYYY-MM-DD')} 00:00:00`,
      endTime: `${format(end, 'YYYY-MM-DD')} 23:59:59`,
    }
    this.list.current?.reLoad(true)
  }

  private load = ({ pageIndex, pageLimit, loadSuccess, loadError }: OrderPageRequest) => {
    const paging = { pageIndex, pageLimit }
    const { settings } = this
    const merchantCode = d.user?.merchantCode
    if (settings) {
      const listed = { ...settings.query, ...paging, ...this.days, storeCode: this.params.permissionCode }
      if (settings.service === 'store') return storeOrderApi.getStoreOrders(listed, loadSuccess, loadError)
      if (settings.service === 'delegated')
        return orderApi.customer_order_store_page(listed, loadSuccess, loadError)
      return orderApi.customer_order_storetask_page({ merchantCode, ...paging }, loadSuccess, loadError)
    }
    if (this.page === 'waitHandleAllTab') {
      return storeOrderApi.getUnreadOrders({ merchantCode, ...paging }, loadSuccess, loadError)
    }
    const query = {
      ...storePages[this.page].params,
      ...paging,
      ...this.days,
      keyword: this.keyword,
      typeCodes: listedKinds,
      storeCode: this.params.permissionCode,
    }
    storeOrderApi.getStoreOrders(query, loadSuccess, loadError)
  }

  private busy = (isBusy: boolean) => this.setState({ status: isBusy ? 'loading' : 'content' })

  /** The platform is not told. */
  private markRead = ({ code }: AnyOrder) => {
    const viewer = this.params.permissionCode ?? d.user?.merchantCode
    const read = (order: BatchOrder): BatchOrder => ({
      ...order,
      ...(getIsChannel(order, viewer) && { isStoreReaded: 1 }),
      ...(getIsOnshelfStore(order, viewer) && { isOnshelfReaded: 1 }),
    })
    const list = this.list.current
    list?.setListData(list.getData().map(order => (order.code === code ? read(order) : order)))
  }

  private openOrder = (order: AnyOrder) => {
    if (!order.code) return
    this.markRead(order)
    this.openView('MerchantOrderDetail', {
      orderCode: order.code,
      permissionCode: this.params.permissionCode,
    })
  }

  private card = (order: BatchOrder) => {
    const Item = this.settings?.service === 'delegated' ? PermissionOrderItem : MerchantOrderItem
    return (
      <Item
        data={order}
        permissionCode={this.params.permissionCode}
        onPress={this.openOrder}
        onAction={(name, acted) => this.actions.current?.run(name, acted)}
      />
    )
  }

  renderContentView() {
    const { settings } = this
    const title = settings?.title ?? (this.params.permissionCode && storePages[this.page].name)
    return (
      <Page
        back={title ? this.getBackView() : undefined}
        title={title || undefined}
        status={this.state.status}
        scroll={false}
      >
        {(!settings || settings.service === 'store') && <DateRangePicker touchCallback={this.choose} />}
        <OrderListView
          ref={this.list}
          loadApiFunc={this.load}
          renderItem={this.card}
          pageLimit={settings?.service === 'delegated' ? 20 : 8}
          isBrief={settings?.service === 'delegated'}
          ListHeaderComponent={this.props.header}
        />
        <SellerActions ref={this.actions} onBusy={this.busy} />
      </Page>
    )
  }
}
