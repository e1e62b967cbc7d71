import { StyleSheet, View } from 'react-native'
import { LoginGate } from '../account/login/LoginGate'
import { NavBar } from '../component/NavBar'
import { colors } from '../component/theme'
import { d } from '../core/state'
import { BaseScreen } from '../shell/BaseScreen'
import { CustomerOrderList } from './list/CustomerOrderList'
import { OrderTabs } from './list/OrderTabs'
import { type OrderPageKey, orderPages } from './list/orderPages'
import { SearchEntryBar } from './list/SearchEntryBar'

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
      <LoginGate
        view={() => (
          <View style={styles.screen}>
            <NavBar
              leftView={this.getBackView()}
              rightView={
                <View style={styles.search}>
                  <SearchEntryBar
                    placeHolderText="搜索我的订单"
                    onPress={() => this.openView('SearchListInOrder', { type: 'user' })}
                  />
                </View>
              }
            />
            <OrderTabs
              tabs={this.tabs()}
              first={keys.find(key => key === this.params.tabName) ?? 'AllTab'}
              renderPage={key => <CustomerOrderList pageKey={key} screenKey={this.props.route?.key} />}
            />
          </View>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  search: { paddingRight: 16 },
})
