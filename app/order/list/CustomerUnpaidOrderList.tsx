import { useRef } from 'react'
import { DateRangePicker } from '../../component/inputs/DateRangePicker'
import { useListen } from '../../core/hooks/lifetime'
import { secondsOfDays } from '../../core/utils/dates'
import { orderApi } from '../services/orderApi'
import { CustomerOrderList, type CustomerOrderListHandle } from './CustomerOrderList'

/** The unpaid orders of some days. */
export function CustomerUnpaidOrderList() {
  const list = useRef<CustomerOrderListHandle>(null)
  const days = useRef<{ startTime?: string; endTime?: string }>({})
  useListen('merchantTaskNew', () => list.current?.reLoad())

  const choose = (start?: Date, end?: Date) => {
    days.current = secondsOfDays(start, end)
    list.current?.reLoad(true)
  }

  return (
    <CustomerOrderList
      ref={list}
      pageKey="orderUserUnPayCount"
      loadPage={(pageIndex, pageLimit) =>
        orderApi.customer_order_my_page({ statuses: '[1]', pageIndex, pageLimit, ...days.current })
      }
      ListHeaderComponent={<DateRangePicker onChange={choose} />}
    />
  )
}
