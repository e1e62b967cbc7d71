import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { TopTabs } from '../../component/tabs/TopTabs'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin } from '../../large_list/paging'
import { GatedScreen } from '../../shell/GatedScreen'
import { promoterIncomeApi } from '../../wallet/promoterIncomeApi'
import type { PromoterCouponRecord } from '../../wallet/promoterIncomeCalls'
import { PromoterCouponItem } from './PromoterCouponItem'

const TABS = [
  { key: 'PromoterCouponsUnused', name: '未使用' },
  { key: 'PromoterCouponsUsed', name: '已使用' },
]

/** Further pages come by scrolling alone. */
const FOOTER = { more: '', loading: '正在加载', end: '没有更多数据了' }

const renderCoupon = (data: PromoterCouponRecord) => <PromoterCouponItem data={data} />

function CouponList({ status }: Pick<PromoterCouponRecord, 'status'>) {
  const [paging, setPaging] = useState(begin<PromoterCouponRecord>())
  const load = async (pageIndex: number) =>
    loadedOf(await promoterIncomeApi.getPromoterCoupons({ pageIndex, pageLimit: 20, status }))
  const [pager] = useState(() => new Pager(load, setPaging))
  useEffect(() => void pager.refresh(), [pager])
  return (
    <PagerList
      pager={pager}
      paging={paging}
      renderItem={renderCoupon}
      header={<View style={{ height: w1(12) }} />}
      footerTexts={FOOTER}
    />
  )
}

/** The coupons that the user has to give away, and those that enterprises have used. */
export default class PromoterCoupons extends GatedScreen {
  renderContentView() {
    return (
      <Page back={this.getBackView()} title="优惠券" scroll={false}>
        <TopTabs
          tabs={TABS}
          animated
          renderPage={key => <CouponList status={key === 'PromoterCouponsUsed' ? 2 : 1} />}
        />
      </Page>
    )
  }
}
