import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { DateRangePicker } from '../component/inputs/DateRangePicker'
import { MultiStateView } from '../component/states/MultiStateView'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import { orders } from '../core/orders'
import { d } from '../core/state'
import { LONG, toast } from '../core/toast'
import type { BatchOrder } from '../core/types/order'
import { format } from '../core/utils/dates'
import type { AnyOrder } from '../core/utils/orderLines'
import { BaseScreen } from '../shell/BaseScreen'
import { MerchantOrderItem } from './card/MerchantOrderItem'
import type { OrderCommand } from './commands/orderCommands'
import { runCommand } from './commands/runCommand'
import { storeCommands } from './commands/storeCommands'
import { ExpressInput } from './list/ExpressInput'
import { OrderListView, type OrderPageRequest } from './list/OrderListView'
import { listedKinds, type StorePageKey, storePages } from './list/orderPages'
import { getIsChannel, getIsOnshelfStore } from './orderParties'
import { storeOrderApi } from './services/storeOrderApi'

export interface OrderMerchantManagePageParams {
  permissionPageKey?: StorePageKey
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
}

interface State {
  status: 'content' | 'loading'
  /** The virtual goods whose code is typed. */
  sending: AnyOrder | null
  serialCode: string
}

/** One page of an enterprise's orders, with all that can be done there. */
export default class OrderMerchantManagePage extends BaseScreen<
  OrderMerchantManagePageParams,
  State,
  { pageKey?: StorePageKey }
> {
  state: State = { status: 'content', sending: null, serialCode: '' }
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
    if (this.page === 'waitHandleAllTab') {
      const merchantCode = d.user?.merchantCode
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
  private run = (command: OrderCommand) => (order: AnyOrder) =>
    runCommand(command, order, { busy: this.busy })

  private closeInput = () => this.setState({ sending: null, serialCode: '' })

  private sendCode = async () => {
    const { sending, serialCode } = this.state
    this.closeInput()
    if (!sending || !serialCode) return toast('请输入串码')
    this.busy(true)
    const { success, message } = await orders.customer_order_tracking_number(sending.code, serialCode)
    this.busy(false)
    if (!success) return toast(`输入串码失败${message}`)
    emit('taskMerchantManage')
    toast('输入串码成功', LONG)
  }

  /** The platform is not told. */
  private markRead = ({ code }: AnyOrder) => {
    const viewer = d.user?.merchantCode
    const read = (order: BatchOrder): BatchOrder => ({
      ...order,
      ...(getIsChannel(order, viewer) && { isStoreReaded: 1 }),
      ...(getIsOnshelfStore(order, viewer) && { isOnshelfReaded: 1 }),
    })
    const list = this.list.current
    list?.setListData(list.getData().map(order => (order.code === code ? read(order) : order)))
  }

  private card = (order: BatchOrder) => (
    <MerchantOrderItem
      data={order}
      permissionCode={this.params.permissionCode}
      onPress={this.markRead}
      submitCheckJuan={({ code }) => this.openView('Scan', { orderCode: code, type: 1 })}
      submitSignOrder={this.run(storeCommands.sign)}
      submitExpress={orderData =>
        this.openView('SubmitLogisticsNumber', { orderData: orderData as BatchOrder, type: 0 })
      }
      submitExpressVirtual={sending => this.setState({ sending, serialCode: '' })}
      takeComfirmExpress={this.run(storeCommands.finish)}
      hideFunc={this.run(storeCommands.hide)}
    />
  )

  renderContentView() {
    const { status, sending, serialCode } = this.state
    const { name } = storePages[this.page]
    return (
      <View style={styles.screen}>
        {Boolean(this.params.permissionCode && name) && (
          <NavBar leftView={this.getBackView()} titleView={name} />
        )}
        <MultiStateView
          status={status}
          renderContentView={() => (
            <View style={styles.page}>
              <DateRangePicker touchCallback={this.choose} />
              <OrderListView ref={this.list} loadApiFunc={this.load} renderItem={this.card} />
              <ExpressInput
                bShowExpressVirInput={sending !== null}
                value={serialCode}
                getContent={text => this.setState({ serialCode: text })}
                onClose={this.closeInput}
                submitExpressVirtual={this.sendCode}
              />
            </View>
          )}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page }, page: { flex: 1 } })
