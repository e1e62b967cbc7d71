import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { ChipPanel } from '../../component/tabs/ChipPanel'
import { useScreen } from '../../core/hooks/useScreen'
import { toast } from '../../core/toast'
import { dayText } from '../../core/utils/dates'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import { loadedRows, PagerList } from '../../large_list/PagerList'
import { MORE_BUTTON } from '../../large_list/PagingFooter'
import { useQueryPager } from '../../large_list/useQueryPager'
import { type Period, PeriodBar } from '../../wallet/bills/PeriodBar'
import { promoterIncomeApi } from '../../wallet/promoterIncomeApi'
import type { PromoterIncomeCount } from '../../wallet/promoterIncomeCalls'
import { TIME_TYPES } from './moneyTexts'
import { RewardRow } from './rows'

const STATES = [
  { name: '全部奖励金', status: undefined },
  { name: '限时奖励金', status: -1 },
  { name: '已获得', status: 1 },
  { name: '已过期', status: 0 },
] as const

const LIMIT = 20

interface Query {
  /** Indexes in `STATES` and `TIME_TYPES`. */
  stateIndex: number
  timeIndex: number
  /** Whole days. */
  period: Period
}

const yuan = (fen?: number) => (fen ? fen2yuan(fen, true) : 0)

/** The promoter's reward money, by state and by time. */
export default function WillIncome({ defaultType = 0 }: { defaultType?: number }) {
  const { latest } = useScreen()
  const [totals, setTotals] = useState<Partial<PromoterIncomeCount> & { period: Period }>()
  const [query, setQuery] = useState<Query>({ stateIndex: defaultType, timeIndex: 0, period: {} })
  const { stateIndex, timeIndex } = query

  const loadTotals = async (period: Period, isAsked: boolean) => {
    const answer = await latest(promoterIncomeApi.getIncomeCount(period))
    if (answer?.success) setTotals({ ...answer.data, period })
    else if (answer && isAsked) toast(answer.message)
  }

  // The totals of another period say nothing of this one.
  const sum = (name: keyof PromoterIncomeCount) =>
    totals?.period === query.period ? yuan(totals[name]) : UNKNOWN

  const pages = useQueryPager(query, async ({ period, ...places }, index, _isFirst, isAsked) => {
    const filter = {
      ...period,
      status: STATES[places.stateIndex]?.status,
      timeType: TIME_TYPES[places.timeIndex].field,
    }
    const request = promoterIncomeApi.getIncomePage({ ...filter, index, limit: LIMIT })
    if (index === 1) loadTotals(period, isAsked)
    return loadedRows(await request, LIMIT)
  })

  return (
    <Page back title="奖励金" scroll={false}>
      <ChipPanel
        title="选择分润状态"
        names={STATES.map(({ name }) => name)}
        selected={stateIndex}
        onSelect={place => setQuery({ ...query, stateIndex: place })}
        second={{
          title: '选择时间类型',
          names: TIME_TYPES.map(({ name }) => name),
          selected: timeIndex,
          onSelect: place => setQuery({ ...query, timeIndex: place }),
        }}
      >
        <PeriodBar
          totals={`限时奖励金¥${sum('incomeWait')}    已获得¥${sum('income')}`}
          onChange={({ startTime, endTime }) =>
            setQuery({
              ...query,
              period: { startTime: startTime && dayText(startTime), endTime: endTime && dayText(endTime) },
            })
          }
        />
        <PagerList
          {...pages}
          footerTexts={MORE_BUTTON}
          renderItem={reward => <RewardRow reward={reward} timeType={TIME_TYPES[timeIndex]} />}
        />
      </ChipPanel>
    </Page>
  )
}
