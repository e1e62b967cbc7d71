import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import type { SourceRecord } from '../../../core/types/source'
import { AgencyRequestList } from '../../../pages/mainMine/applications/AgencyRequestList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { actingCode } from '../../acting'

const { productAgentReaded } = service(agencyCalls)

export interface SourceApplyParams {
  data: SourceRecord
  permissionCode?: string | null
  /** The applications have been marked as read. */
  setReadFunc?: () => void
}

/** The applications that wait for one source. */
export default class MerchantsChannelSourceApply extends BaseScreen<SourceApplyParams> {
  private productCode = this.params.data!.code

  private markRead = async () => {
    if ((await productAgentReaded(this.productCode)).success) this.params.setReadFunc?.()
  }

  renderContentView() {
    return (
      <Page title="代理申请" back={this.getBackView()} scroll={false}>
        <AgencyRequestList
          storeCode={actingCode(this.params)}
          productCode={this.productCode}
          onLoaded={this.markRead}
        />
      </Page>
    )
  }
}
