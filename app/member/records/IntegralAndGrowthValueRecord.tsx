import { Page } from '../../component/layout/Page'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { vipApi } from '../vipApi'
import { RecordList } from './RecordList'
import { historyFacts } from './recordRows'

export interface IntegralAndGrowthValueRecordParams {
  storeCode: string
  type: 'integral' | 'growth'
}

/** What earns points and growth. The service knows each source by its name. */
const historySourceTypes = { integral: ['完成订单', '每日签到'], growth: ['完成订单'] }

/** How a member came to his points, or to his growth. */
export default function IntegralAndGrowthValueRecord({
  storeCode,
  type,
}: IntegralAndGrowthValueRecordParams) {
  return (
    <Page back title={type === 'integral' ? '积分记录' : '成长值记录'} scroll={false}>
      <RecordList
        load={(paging, sourceType) =>
          vipApi.vip_system_getOneVipUserHistory({
            userCode: d.user?.code,
            storeCode,
            type,
            sourceType,
            ...paging,
          })
        }
        filters={historySourceTypes[type].map(name => ({ name, key: name }))}
        factsOf={historyFacts}
        onPress={data => openView('IntegralAndGrowthValueDetail', { type, data })}
      />
    </Page>
  )
}
