import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { d } from '../../../core/state'
import { partnerKind } from '../../roles'
import type { RelatedEnterprise } from '../types'
import { InviteCustomers } from './InviteCustomers'
import { PartnerClients } from './PartnerClients'

const CHANNELS = ['名片商城', '微信', '朋友圈', '链接', '短信']
/** Lets the last row scroll above the floating button. */
const BUTTON_ROOM = w1(120)

/** The customers that the user has brought to one enterprise, and the invitation of more. */
export default function Clients({
  code,
  clerkId = '',
  userId = '',
  clerkName,
  headimg,
  role,
  name,
  bg,
}: RelatedEnterprise) {
  const card = {
    id: String(clerkId),
    userId: String(userId),
    userCode: d.user?.code ?? '',
    name: clerkName,
    headimg,
    position: partnerKind(role),
    merchantCode: code,
    merchantName: name,
    merchantBgUrls: bg,
  }
  return (
    <>
      <Page title="选择客户的名字" back scroll={false}>
        <PartnerClients storeCode={code} bottomRoom={BUTTON_ROOM} />
      </Page>
      <InviteCustomers card={card} sharePanel={{ bottomArray: CHANNELS }} />
    </>
  )
}
