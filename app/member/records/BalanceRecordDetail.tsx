import { Page } from '../../component/layout/Page'
import type { MemberBalanceRecord } from '../../core/types/member'
import { RecordCard } from './RecordCard'
import { balanceFacts } from './recordRows'

export interface BalanceRecordDetailParams {
  data: MemberBalanceRecord
}

export default function BalanceRecordDetail({ data }: BalanceRecordDetailParams) {
  return (
    <Page back title="预充值详情">
      <RecordCard facts={balanceFacts(data)} />
    </Page>
  )
}
