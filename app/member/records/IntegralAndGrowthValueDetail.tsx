import { Page } from '../../component/layout/Page'
import type { VipHistoryRecord } from '../../core/types/member'
import { RecordCard } from './RecordCard'
import { historyFacts } from './recordRows'

export interface IntegralAndGrowthValueDetailParams {
  type?: 'integral' | 'growth'
  data: VipHistoryRecord
}

export default function IntegralAndGrowthValueDetail({
  type = 'integral',
  data,
}: IntegralAndGrowthValueDetailParams) {
  return (
    <Page back title={type === 'integral' ? '积分详情' : '成长值详情'}>
      <RecordCard facts={historyFacts(data)} />
    </Page>
  )
}
