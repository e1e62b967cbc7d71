import { d } from '../core/state'
import { BaseScreen } from '../shell/BaseScreen'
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

/** All orders of the user, page by page. */
export default class CustomerOrderManager extends BaseScreen<CustomerOrderManagerParams> {
  componentDidMount() {
    this.listen('msgCenter_orderUserCountChange', () => this.forceUpdate())
  }

  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private tabs() {
    return keys.map(key => {
      const { name, counter } = orderPages[key]
      return { key, name, count: counter && Number(d.personalMsgTipsData[counter] ?? 0) }
    })
  }

  renderContentView() {
    return (
      <OrderBook
        back={this.getBackView()}
        hint="搜索我的订单"
        onSearch={() => this.openView('SearchListInOrder', { type: 'user' })}
        tabs={this.tabs()}
        first={keys.find(key => key === this.params.tabName) ?? 'AllTab'}
        renderPage={key => <CustomerOrderList pageKey={key} screenKey={this.props.route?.key} />}
      />
    )
  }
}
