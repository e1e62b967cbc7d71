import { Page } from '../../../component/layout/Page'
import type { Enterprise } from '../../../core/types/enterprise'
import { BaseScreen } from '../../../shell/BaseScreen'
import { RelationList } from './RelationList'

/** A brand's agents. Without `merchantData` they are those of the user's own enterprise, and there is no title bar. */
export default class AgencyManagement extends BaseScreen<{ merchantData?: Partial<Enterprise> }> {
  renderContentView() {
    const { merchantData } = this.params
    return (
      <Page {...(merchantData && { title: '代理管理', back: this.getBackView() })} scroll={false}>
        <RelationList of="agents" merchantData={merchantData} />
      </Page>
    )
  }
}
