import { createRef } from 'react'
import { DateRangePicker } from '../../component/inputs/DateRangePicker'
import { format } from '../../core/utils/dates'
import { BaseScreen } from '../../shell/BaseScreen'
import { orderApi } from '../services/orderApi'
import { CustomerOrderList } from './CustomerOrderList'
import type { OrderPageRequest } from './OrderListView'

/** The unpaid orders of some days. */
export class CustomerUnpaidOrderList extends BaseScreen<object, object, { screenKey?: string }> {
  private list = createRef<CustomerOrderList>()
  private range: { startTime?: string; endTime?: string } = {}

  componentDidMount() {
    this.listen('merchantTaskNew', () => this.list.current?.reLoad())
  }

  private choose = (start: Date, end: Date) => {
    this.range = { startTime: `${format(start)} 00:00:00`, endTime: `${format(end)} 23:59:59` }
    this.list.current?.reLoad(true)
  }

  private load = ({ pageIndex, pageLimit, loadSuccess, loadError }: OrderPageRequest) => {
    const query = { statuses: '[1]', pageIndex, pageLimit, ...this.range }
    orderApi.customer_order_my_page(query, loadSuccess, loadError)
  }

  renderContentView() {
    return (
      <CustomerOrderList
        ref={this.list}
        pageKey="orderUserUnPayCount"
        screenKey={this.props.screenKey}
        loadApiFunc={this.load}
        ListHeaderComponent={<DateRangePicker touchCallback={this.choose} />}
      />
    )
  }
}
