import Trash2 from 'lucide-react-native/icons/trash-2'
import { useState } from 'react'
import { BarButton } from '../component/bars/BarButton'
import { Page } from '../component/layout/Page'
import { w1 } from '../component/screenScale'
import { TopTabBar } from '../component/tabs/TopTabBar'
import { colors } from '../component/theme'
import { ask } from '../core/dialog'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { CouponRecord } from '../core/types/coupon'
import { PagerList } from '../large_list/PagerList'
import { quietPage } from '../large_list/paging'
import { useQueryPager } from '../large_list/useQueryPager'
import { CouponItem } from './coupon/CouponItem'
import { type CouponTab, couponTabs } from './coupon/couponTabs'
import { vipApi } from './vipApi'

export interface MineCouponManagerParams {
  storeCode?: string
}

const LIMIT = 10
const TABS = Object.entries(couponTabs).map(([key, { label }]) => ({ key: key as CouponTab, name: label }))

const renderCoupon = (coupon: CouponRecord) => <CouponItem key={coupon.id} data={coupon} />

/** The user's coupons with one enterprise, or with all. */
export default function MineCouponManager({ storeCode }: MineCouponManagerParams) {
  const [status, setStatus] = useState<'content' | 'loading'>('content')
  const [tab, setTab] = useState<CouponTab>('valid')

  const { pager, paging } = useQueryPager<CouponTab, CouponRecord>(tab, async (key, index) => {
    if (!d.user) return { rows: [], last: true }
    const states = JSON.stringify(couponTabs[key].states)
    const query = { index, limit: LIMIT, storeCode, status: states, userCode: d.user.code }
    return quietPage(await vipApi.vip_coupon_couponPageList(query))
  })

  const deleteAll = async () => {
    if (!d.user) return
    // The platform deletes the coupons of one enterprise at a time.
    if (!storeCode) return toast('请在企业会员卡的“我的券”中删除')
    setStatus('loading')
    const type = tab === 'used' ? 'used' : 'invalid'
    const answer = await vipApi.vip_coupon_deleteInvalidCoupon({ userCode: d.user.code, storeCode, type })
    // Another tab may be open by now, and its coupons stay.
    if (answer.success) pager.refresh(true)
    else toast(answer.message)
    setStatus('content')
  }

  const askToDelete = () => {
    if (!paging.items.length) return toast('没有可删除的优惠券')
    ask({
      title: '全部删除',
      description: '是否将已失效的券全部删除？',
      buttons: [{ label: '取消' }, { label: '确认删除', color: colors.danger, onPress: deleteAll }],
      onDismiss: () => {},
    })
  }

  const bin = (
    <BarButton label="全部删除" onPress={askToDelete}>
      <Trash2 size={w1(20)} color={colors.text} strokeWidth={1.6} />
    </BarButton>
  )
  return (
    <Page
      back
      title="我的券"
      right={tab !== 'valid' && bin}
      header={<TopTabBar tabs={TABS} selected={tab} onSelect={setTab} />}
      status={status}
      scroll={false}
    >
      <PagerList pager={pager} paging={paging} renderItem={renderCoupon} emptyText={couponTabs[tab].empty} />
    </Page>
  )
}
