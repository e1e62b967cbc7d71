import { StyleSheet, View } from 'react-native'
import { BackButton } from '../component/bars/BackButton'
import { NavBar } from '../component/bars/NavBar'
import { gated } from '../component/states/LoginGate'
import { colors } from '../component/theme'
import { orders } from '../core/orders'
import { orderStatus } from '../core/types/order'
import { CustomerOrderList } from './list/CustomerOrderList'
import type { LoadOrders } from './list/OrderListView'

const STATUSES = [orderStatus.refunded, orderStatus.afterSale]

const loadPage: LoadOrders = (pageIndex, pageLimit) =>
  orders.customer_order_my_page(STATUSES, pageIndex, pageLimit)

/** The orders that the user has returned, or wants to. */
export default gated(function CustomerAfterSaleOrderList() {
  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="退款售后" />
      <CustomerOrderList
        storePage="orderManagerIssueTab"
        loadPage={loadPage}
        pageLimit={20}
        AnalyticsTypeIMStr="order_aftersale_im"
      />
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
