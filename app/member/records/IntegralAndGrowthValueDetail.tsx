import { Page } from '../../component/layout/Page'
import type { VipHistoryRecord } from '../../core/types/member'
import { BaseScreen } from '../../shell/BaseScreen'
import { RecordCard } from './RecordCard'
import { historyFacts } from './recordRows'

export interface IntegralAndGrowthValueDetailParams {
  type?: 'integral' | 'growth'
  data?: VipHistoryRecord
}

export default class IntegralAndGrowthValueDetail extends BaseScreen<IntegralAndGrowthValueDetailParams> {
  renderContentView() {
    const { type = 'integral', data } = this.params
    return (
      <Page back={this.getBackView()} title={type === 'integral' ? '积分详情' : '成长值详情'}>
        {data && <RecordCard facts={historyFacts(data)} />}
      </Page>
    )
  }
}
