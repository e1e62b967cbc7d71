import { Page } from '../component/layout/Page'
import { LoginGate } from '../component/states/LoginGate'
import type { Tab } from '../component/tabs/TopTabBar'
import { TopTabs } from '../component/tabs/TopTabs'
import { d } from '../core/state'
import { BaseScreen } from '../shell/BaseScreen'
import { CustomerOrderList } from './list/CustomerOrderList'
import { CustomerUnpaidOrderList } from './list/CustomerUnpaidOrderList'

export interface CustomerOrderTabsParams {
  /** `unpay` shows only what has to be paid. */
  orderType?: string
  /** Key of the screen that closes together with this one. */
  go_back_key?: string
}

type Key = 'CustomerOrderManagerUnUsedTab' | 'CustomerOrderManagerPayTab'

/** The user's new orders: to be paid, or to be used and sent. */
export default class CustomerOrderTabs extends BaseScreen<CustomerOrderTabsParams> {
  componentWillUnmount() {
    if (this.goBackKey) this.exitFrom(this.goBackKey)
  }

  private get isUnpaid() {
    return this.params.orderType === 'unpay'
  }

  private tabs(): Tab<Key>[] {
    const first = 'CustomerOrderManagerUnUsedTab'
    if (this.isUnpaid) return [{ key: first, name: '未支付订单', count: d.customerUnPayRedDot }]
    return [
      { key: first, name: '未使用', count: d.customerUnUseDot },
      { key: 'CustomerOrderManagerPayTab', name: '未发货', count: d.customerUnSendDot },
    ]
  }

  private page = (key: Key) => {
    const screenKey = this.props.route?.key
    if (this.isUnpaid) return <CustomerUnpaidOrderList screenKey={screenKey} />
    const isUnused = key === 'CustomerOrderManagerUnUsedTab'
    return <CustomerOrderList pageKey={isUnused ? 'orderManagerUnUsedTab' : 'orderManagerPayTab'} />
  }

  renderContentView() {
    return (
      <LoginGate
        view={() => (
          <Page back={this.getBackView()} title="新订单" scroll={false}>
            <TopTabs tabs={this.tabs()} first="CustomerOrderManagerUnUsedTab" renderPage={this.page} />
          </Page>
        )}
      />
    )
  }
}
