import { StyleSheet, View } from 'react-native'
import { NavBar } from '../component/bars/NavBar'
import { LoginGate } from '../component/states/LoginGate'
import { colors } from '../component/theme'
import { orders } from '../core/orders'
import { orderStatus } from '../core/types/order'
import { BaseScreen } from '../shell/BaseScreen'
import { CustomerOrderList } from './list/CustomerOrderList'
import type { OrderPageRequest } from './list/OrderListView'

const STATUSES = [orderStatus.refunded, orderStatus.afterSale]

const load = ({ pageIndex, pageLimit, loadSuccess, loadError }: OrderPageRequest) => {
  orders.customer_order_my_page(STATUSES, pageIndex, pageLimit, loadSuccess, loadError)
}

/** The orders that the user has returned, or wants to. */
export default class CustomerAfterSaleOrderList extends BaseScreen {
  renderContentView() {
    return (
      <LoginGate
        view={() => (
          <View style={styles.screen}>
            <NavBar leftView={this.getBackView()} titleView="退款售后" />
            <CustomerOrderList loadApiFunc={load} pageLimit={20} AnalyticsTypeIMStr="order_aftersale_im" />
          </View>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
