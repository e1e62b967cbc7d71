import Trash2 from 'lucide-react-native/icons/trash-2'
import { createRef } from 'react'
import { BarButton } from '../component/bars/BarButton'
import { Page } from '../component/layout/Page'
import { LoadMoreFooter, type LoadMoreFooterHandle } from '../component/lists/LoadMoreFooter'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { TopTabBar } from '../component/tabs/TopTabBar'
import { colors } from '../component/theme'
import { ask } from '../core/dialog'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { CouponRecord } from '../core/types/coupon'
import { EmptyArea } from '../large_list/EmptyArea'
import { LongList } from '../large_list/LongList'
import { Pager } from '../large_list/Pager'
import type { Paging } from '../large_list/paging'
import { BaseScreen } from '../shell/BaseScreen'
import { CouponItem } from './coupon/CouponItem'
import { type CouponTab, couponTabs } from './coupon/couponTabs'
import { vipApi } from './vipApi'

export interface MineCouponManagerParams {
  storeCode?: string
}

interface State {
  status: 'content' | 'loading'
  curTabName: CouponTab
  paging: Paging<CouponRecord>
}

const LIMIT = 10
const TABS = Object.entries(couponTabs).map(([key, { label }]) => ({ key: key as CouponTab, name: label }))

/** The user's coupons with one enterprise. */
export default class MineCouponManager extends BaseScreen<MineCouponManagerParams, State> {
  private footer = createRef<LoadMoreFooterHandle>()
  private pager = new Pager<CouponRecord>(
    index => this.load(index),
    paging => this.setState({ paging }),
  )
  state: State = { status: 'content', curTabName: 'valid', paging: this.pager.paging }

  componentDidMount() {
    this.pager.refresh()
  }

  componentDidUpdate() {
    const { ended, running } = this.state.paging
    this.footer.current?.setEnd(ended)
    this.footer.current?.setLoadding(running === 'more')
  }

  private async load(index: number) {
    if (!d.user) return { rows: [], last: true }
    const { states } = couponTabs[this.state.curTabName]
    const { storeCode } = this.params
    const status = JSON.stringify(states)
    const params = { index, limit: LIMIT, storeCode, status, userCode: d.user.code }
    const { success, data } = await vipApi.vip_coupon_couponPageList(params)
    return success ? { rows: data.list ?? [], last: !(data.index < data.page) } : null
  }

  private openTab = (curTabName: CouponTab) => {
    if (curTabName !== this.state.curTabName) this.setState({ curTabName }, () => this.pager.refresh(true))
  }

  private askToDelete = () => {
    if (!this.state.paging.items.length) return toast('没有可删除的优惠券')
    ask({
      title: '全部删除',
      description: '是否将已失效的券全部删除？',
      buttons: [{ label: '取消' }, { label: '确认删除', color: '#FF3B30', onPress: this.delete }],
      onDismiss: () => {},
    })
  }

  private delete = async () => {
    const { storeCode } = this.params
    if (!d.user || !storeCode) return
    this.setState({ status: 'loading' })
    const type = this.state.curTabName === 'used' ? 'used' : 'invalid'
    const answer = await vipApi.vip_coupon_deleteInvalidCoupon({ userCode: d.user.code, storeCode, type })
    if (answer.success) this.pager.setItems([])
    else toast(answer.message)
    this.setState({ status: 'content' })
  }

  renderContentView() {
    const { status, curTabName, paging } = this.state
    const bin = (
      <BarButton label="全部删除" onPress={this.askToDelete}>
        <Trash2 size={w1(20)} color={colors.text} strokeWidth={1.6} />
      </BarButton>
    )
    return (
      <Page
        back={this.getBackView()}
        title="我的券"
        right={curTabName !== 'valid' && bin}
        header={<TopTabBar tabs={TABS} selected={curTabName} onSelect={this.openTab} />}
        status={status}
        scroll={false}
      >
        <LongList
          items={paging.items}
          keyExtractor={({ id }) => `member${id}`}
          drawItem={coupon => <CouponItem key={coupon.id} data={coupon} />}
          refreshing={paging.running === 'first' && paging.items.length > 0}
          onRefresh={() => this.pager.refresh()}
          onEndNear={() => this.pager.more()}
          footer={
            paging.items.length ? (
              <LoadMoreFooter ref={this.footer} callback={() => this.pager.more()} />
            ) : null
          }
          empty={
            <EmptyArea
              paging={paging}
              renderEmpty={() => <EmptyView noticeString={couponTabs[curTabName].empty} />}
              onRetry={() => this.pager.refresh()}
            />
          }
        />
      </Page>
    )
  }
}
