import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { promoterIncomeApi } from '../../wallet/promoterIncomeApi'
import type { PromoterCouponRecord } from '../../wallet/promoterIncomeCalls'
import { PromoterCouponItem } from './PromoterCouponItem'

const TABS = [
  { key: 'PromoterCouponsUnused', name: '未使用' },
  { key: 'PromoterCouponsUsed', name: '已使用' },
]

const LIMIT = 20

/** Further pages come by scrolling alone. */
const FOOTER = { more: '', loading: '正在加载', end: '没有更多数据了' }

const renderCoupon = (data: PromoterCouponRecord) => <PromoterCouponItem data={data} />

function CouponList({ status }: Pick<PromoterCouponRecord, 'status'>) {
  const pages = usePager<PromoterCouponRecord>(async pageIndex => {
    const answer = await promoterIncomeApi.getPromoterCoupons({ pageIndex, pageLimit: LIMIT, status })
    const loaded = loadedOf(answer)
    // The platform says how many coupons there are, and need not say how many pages.
    const isLast = answer.success && answer.data.count <= (pageIndex - 1) * LIMIT + answer.data.list.length
    return { ...loaded, last: loaded.last || isLast }
  })
  return <PagerList {...pages} renderItem={renderCoupon} roomAbove={12} footerTexts={FOOTER} />
}

/** The coupons that the user has to give away, and those that enterprises have used. */
export default gated(function PromoterCoupons() {
  return (
    <Page back title="优惠券" scroll={false}>
      <TopTabs
        tabs={TABS}
        animated
        renderPage={key => <CouponList status={key === 'PromoterCouponsUsed' ? 2 : 1} />}
      />
    </Page>
  )
})
