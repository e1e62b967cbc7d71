import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { MultiStateView } from '../../component/states/MultiStateView'
import { type BatchOrder, orderStatus } from '../../core/types/order'
import { toggledIn } from '../../core/utils/lists'
import type { AnyOrder } from '../../core/utils/orderLines'
import { BaseScreen } from '../../shell/BaseScreen'
import { OrderCard } from '../card/OrderCard'
import { orderCommands } from '../commands/orderCommands'
import { runCommand } from '../commands/runCommand'
import { QRCodeView } from '../QRCodeView'
import { memberOrderApi } from '../services/memberOrderApi'
import { BatchPayBar } from './BatchPayBar'
import { type OrderListProps, OrderListView, type OrderPageRequest } from './OrderListView'
import { listedKinds, type OrderPageKey, orderPages } from './orderPages'

interface Props extends Partial<Pick<OrderListProps, 'loadApiFunc' | 'ListHeaderComponent' | 'pageLimit'>> {
  pageKey?: OrderPageKey
  /** Key of the screen around it, which a payment leaves when it is over. */
  screenKey?: string
  /** Says in chats from where they were opened. */
  AnalyticsTypeIMStr?: string
}

interface State {
  status: 'content' | 'loading'
  /** Codes of the orders to pay together. */
  ticked: readonly string[]
  /** The order whose voucher is on show. */
  shown: AnyOrder | null
}

/** One page of a buyer's orders, with all that can be done there. */
export class CustomerOrderList extends BaseScreen<object, State, Props> {
  state: State = { status: 'content', ticked: [], shown: null }
  private list = createRef<OrderListView>()
  private keyword = ''

  componentDidMount() {
    this.listen('waitPayPastDue', () => this.reLoad())
  }

  setKeyWord(text: string): void {
    this.keyword = text
    this.reLoad(true)
  }

  reLoad = (clear?: boolean): void => {
    this.list.current?.reLoad(clear)
  }

  private get page(): OrderPageKey {
    return this.props.pageKey ?? 'AllTab'
  }

  private load = ({ pageIndex, pageLimit, loadSuccess, loadError }: OrderPageRequest) => {
    const { params } = orderPages[this.page]
    const query = { ...params, pageIndex, pageLimit, keyword: this.keyword, typeCodes: listedKinds }
    memberOrderApi.getMemberOrders(query, loadSuccess, loadError)
  }

  private tick = ({ code }: AnyOrder) =>
    this.setState(({ ticked }) => ({
      ticked: toggledIn(ticked, code),
    }))

  /** Ticks end with the orders that are paid, cancelled or gone. */
  private follow = (orders: readonly BatchOrder[]) => {
    const payable = orders.filter(({ status }) => status === orderStatus.unpaid).map(({ code }) => code)
    this.setState(({ ticked }) => ({ ticked: ticked.filter(code => payable.includes(code)) }))
  }

  private tickedOrders(): BatchOrder[] {
    const orders = this.list.current?.getData() ?? []
    return orders.filter(({ code }) => this.state.ticked.includes(code))
  }

  private pay = (oderData: AnyOrder[]) =>
    this.openView('WalletPaymentOfOrders', {
      oderData: oderData as BatchOrder[],
      go_back_key: this.props.screenKey,
    })

  private busy = (isBusy: boolean) => this.setState({ status: isBusy ? 'loading' : 'content' })

  private cancel = (order: AnyOrder) =>
    runCommand(orderCommands.cancel, order, { busy: this.busy, done: () => this.leave(order) })

  /** Among all orders a cancelled one stays. */
  private leave = (order: AnyOrder) => {
    if (this.page !== 'AllTab') this.remove(order)
  }

  private remove = ({ code }: AnyOrder) => {
    const list = this.list.current
    list?.setListData(list.getData().filter(order => order.code !== code))
  }

  private receive = (order: AnyOrder) => runCommand(orderCommands.receive, order, { busy: this.busy })
  private hide = (order: AnyOrder) =>
    runCommand(orderCommands.hide, order, { busy: this.busy, done: () => this.remove(order) })

  private card = (order: BatchOrder) => (
    <OrderCard
      data={{ ...order, isCheckBox: this.state.ticked.includes(order.code) }}
      pageKey={this.page}
      waitPayCheck={this.tick}
      buyFunc={one => this.pay([one])}
      canCel={this.cancel}
      submitExpress={this.receive}
      showCode={shown => this.setState({ shown })}
      hideFunc={this.hide}
      AnalyticsTypeIMStr={this.props.AnalyticsTypeIMStr}
    />
  )

  renderContentView() {
    const { status, shown } = this.state
    const ticked = this.page === 'orderUserUnPayCount' ? this.tickedOrders() : []
    return (
      <MultiStateView
        status={status}
        renderContentView={() => (
          <View style={styles.page}>
            <OrderListView
              ref={this.list}
              loadApiFunc={this.props.loadApiFunc ?? this.load}
              ListHeaderComponent={this.props.ListHeaderComponent}
              pageLimit={this.props.pageLimit}
              isBrief={Boolean(this.props.loadApiFunc)}
              onOrders={this.follow}
              renderItem={order => this.card(order)}
            />
            {ticked.length > 0 && <BatchPayBar orders={ticked} onPay={() => this.pay(ticked)} />}
            <QRCodeView
              showQrCode={shown !== null}
              onClose={() => this.setState({ shown: null })}
              dataOrders={shown ? JSON.stringify(shown.code) : ''}
            />
          </View>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({ page: { flex: 1 } })
