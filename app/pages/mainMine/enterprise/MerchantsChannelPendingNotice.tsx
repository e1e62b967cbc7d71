import { Page } from '../../../component/layout/Page'
import { LoginGate } from '../../../component/states/LoginGate'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { isChannelStatus } from '../../../core/merchantTypes'
import { d } from '../../../core/state'
import OrderMerchantManagePage from '../../../order/OrderMerchantManagePage'
import { BaseScreen, type ScreenProps } from '../../../shell/BaseScreen'
import { AgencyRequestList } from '../applications/AgencyRequestList'
import { ClerkApplyList } from '../applications/ClerkApplyList'

const ORDERS = { key: 'waitHandleAllTab', name: '待处理订单' }
const AGENCIES = { key: 'MerchantsChannelApplicationAgency', name: '代理申请' }
const CARDS = { key: 'MerchantsChannelPendingNoticeClerkApplyList', name: '名片申请' }

export interface PendingNoticeParams {
  /** Key of the tab to show first. */
  jumpTabName?: string
  /** The enterprise whose applications are meant. The orders are always those of the user's own. */
  merchantCode?: string
}

/** What waits for the enterprise's decision: orders, agency applications and card applications. */
export default class MerchantsChannelPendingNotice extends BaseScreen<PendingNoticeParams> {
  /** Kept here too, because a second screen of this kind may open on top of this one. */
  private merchantCode = this.params.merchantCode || null

  constructor(props: ScreenProps<PendingNoticeParams>) {
    super(props)
    d.pendingNoticeMerchantCode = this.merchantCode
  }

  private renderTab = (key: string) => {
    if (key === CARDS.key) return <ClerkApplyList permissionCode={this.merchantCode} />
    if (key === AGENCIES.key)
      return <AgencyRequestList storeCode={this.merchantCode ?? d.user?.merchantCode} />
    return <OrderMerchantManagePage pageKey="waitHandleAllTab" />
  }

  private renderBody = () => (
    <Page title="待处理通知" back={this.getBackView()} scroll={false}>
      <TopTabs
        tabs={isChannelStatus() ? [ORDERS, AGENCIES, CARDS] : [ORDERS, CARDS]}
        first={this.params.jumpTabName}
        renderPage={this.renderTab}
      />
    </Page>
  )

  renderContentView() {
    return <LoginGate isInnerView view={this.renderBody} />
  }
}
