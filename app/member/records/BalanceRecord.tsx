import { Page } from '../../component/layout/Page'
import { useAnswer } from '../../core/hooks/useAnswer'
import { openView } from '../../core/routing/open'
import { vipApi } from '../vipApi'
import { RecordList } from './RecordList'
import { balanceFacts } from './recordRows'

/** What a member has charged and spent with one enterprise. */
export default function BalanceRecord({ merchantCode }: { merchantCode: string }) {
  const types = useAnswer(() => vipApi.getBalanceType({}))
  return (
    <Page back title="预充值记录" scroll={false}>
      <RecordList
        load={(paging, type) => vipApi.getBalanceRecordListByMonth({ merchantCode, type, ...paging })}
        filters={(types.data ?? []).map(({ code, value }) => ({ name: value, key: code }))}
        onRefresh={types.refresh}
        factsOf={balanceFacts}
        onPress={data => openView('BalanceRecordDetail', { data })}
      />
    </Page>
  )
}
