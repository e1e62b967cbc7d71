import { Page } from '../../../component/layout/Page'
import type { Enterprise } from '../../../core/types/enterprise'
import { RelationList } from './RelationList'

/** A brand's agents. Without `merchantData` they are those of the user's own enterprise, and there is no title bar. */
export default function AgencyManagement({ merchantData }: { merchantData?: Partial<Enterprise> }) {
  return (
    <Page {...(merchantData && { title: '代理管理', back: true })} scroll={false}>
      <RelationList of="agents" merchantData={merchantData} />
    </Page>
  )
}
