import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { LoginGate } from '../../../component/states/LoginGate'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { isChannelStatus } from '../../../core/merchantTypes'
import { d } from '../../../core/state'
import OrderMerchantManagePage from '../../../order/OrderMerchantManagePage'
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
export default function MerchantsChannelPendingNotice({ jumpTabName, merchantCode }: PendingNoticeParams) {
  /** A second screen of this kind may open on top of this one, and changes the one in `d`. */
  const [code] = useState(() => {
    d.pendingNoticeMerchantCode = merchantCode || null
    return d.pendingNoticeMerchantCode
  })

  const renderTab = (key: string) => {
    if (key === CARDS.key) return <ClerkApplyList permissionCode={code} />
    if (key === AGENCIES.key) return <AgencyRequestList storeCode={code ?? d.user?.merchantCode} />
    return <OrderMerchantManagePage pageKey="waitHandleAllTab" />
  }

  const renderBody = () => (
    <Page title="待处理通知" back scroll={false}>
      <TopTabs
        tabs={isChannelStatus() ? [ORDERS, AGENCIES, CARDS] : [ORDERS, CARDS]}
        first={jumpTabName}
        renderPage={renderTab}
      />
    </Page>
  )
  return <LoginGate isInnerView view={renderBody} />
}
