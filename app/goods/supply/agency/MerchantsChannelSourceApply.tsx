import { Page } from '../../../component/layout/Page'
import { agencyCalls } from '../../../core/calls/agency'
import { service } from '../../../core/service'
import type { SourceRecord } from '../../../core/types/source'
import { AgencyRequestList } from '../../../pages/mainMine/applications/AgencyRequestList'
import { actingCode } from '../../acting'

const { productAgentReaded } = service(agencyCalls)

export interface SourceApplyParams {
  data: SourceRecord
  permissionCode?: string | null
  /** The applications have been marked as read. */
  onRead?: () => void
}

/** The applications that wait for one source. */
export default function MerchantsChannelSourceApply(params: SourceApplyParams) {
  const { code } = params.data
  const markRead = async () => {
    if ((await productAgentReaded(code)).success) params.onRead?.()
  }
  return (
    <Page title="代理申请" back scroll={false}>
      <AgencyRequestList storeCode={actingCode(params)} productCode={code} onLoaded={markRead} />
    </Page>
  )
}
