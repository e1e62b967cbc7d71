import { useState } from 'react'
import { View } from 'react-native'
import { DateRangePicker } from '../../component/inputs/DateRangePicker'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import { wireDay } from '../enterprises/listQuery'
import { promoterApi } from '../promoterApi'
import type { PromotionBill } from '../types'
import { BillRow } from './rows'

const FOOTER = { ...buttonFooter('点击加载更多'), end: '没有更多数据' }

const renderBill = (bill: PromotionBill) => <BillRow bill={bill} />

/** The promoter's incomes, one by one. */
export default gated(function MinePromoterRecord() {
  const [days, setDays] = useState<(Date | undefined)[]>([])
  const { pager, paging } = useQueryPager(days, async ([first, last], page, isFirst) => {
    const answer = await promoterApi.promoter_pay_count_detail_mine(
      isFirst ? 0 : page,
      10,
      wireDay(first),
      wireDay(last),
    )
    return loadedOf(answer, '获取交易记录失败！')
  })
  return (
    <Page
      back
      title="推广账单"
      header={
        <View style={{ marginBottom: w1(10) }}>
          <DateRangePicker onChange={(first, last) => setDays([first, last])} />
        </View>
      }
      status={paging.failed ? 'error' : 'content'}
      onRetry={() => pager.more()}
      scroll={false}
    >
      <PagerList pager={pager} paging={paging} renderItem={renderBill} footerTexts={FOOTER} />
    </Page>
  )
})
