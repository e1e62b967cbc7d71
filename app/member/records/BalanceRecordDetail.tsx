import { Page } from '../../component/layout/Page'
import type { MemberBalanceRecord } from '../../core/types/member'
import { BaseScreen } from '../../shell/BaseScreen'
import { RecordCard } from './RecordCard'
import { balanceFacts } from './recordRows'

export interface BalanceRecordDetailParams {
  data?: MemberBalanceRecord
}

export default class BalanceRecordDetail extends BaseScreen<BalanceRecordDetailParams> {
  renderContentView() {
    const { data } = this.params
    return (
      <Page back={this.getBackView()} title="预充值详情">
        {data && <RecordCard facts={balanceFacts(data)} />}
      </Page>
    )
  }
}
