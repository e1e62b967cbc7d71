import { Page } from '../../../component/layout/Page'
import { usePager } from '../../../large_list/usePager'
import { BaseScreen } from '../../../shell/BaseScreen'
import { applicationPages, GroupApplyList, PROCESSED } from './GroupApplyList'

function GroupApplyProcessedList({ merchantCode }: { merchantCode: string }) {
  return <GroupApplyList {...usePager(applicationPages(merchantCode, PROCESSED))} />
}

/** The applications to join that were decided. */
export default class IMAuditToList extends BaseScreen<{ merchantCode?: string }> {
  renderContentView() {
    return (
      <Page title="已处理的申请" back={this.getBackView()} scroll={false}>
        <GroupApplyProcessedList merchantCode={this.params.merchantCode ?? ''} />
      </Page>
    )
  }
}
