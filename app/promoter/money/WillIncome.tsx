import { Page } from '../../component/layout/Page'
import { ChipPanel } from '../../component/tabs/ChipPanel'
import { toast } from '../../core/toast'
import { dayText } from '../../core/utils/day'
import { fen2yuan } from '../../core/utils/money'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { type Period, PeriodBar } from '../../wallet/bills/PeriodBar'
import { promoterIncomeApi } from '../../wallet/promoterIncomeApi'
import type { PromoterIncomeCount, PromoterIncomeItem } from '../../wallet/promoterIncomeCalls'
import { TIME_TYPES } from './moneyTexts'
import { RewardRow } from './rows'

const STATES = [
  { name: '全部奖励金', status: undefined },
  { name: '限时奖励金', status: -1 },
  { name: '已获得', status: 1 },
  { name: '已过期', status: 0 },
] as const

const LIMIT = 20
const FOOTER = { ...buttonFooter('点击加载更多'), end: '' }

interface State {
  paging: Paging<PromoterIncomeItem>
  /** Places in `STATES` and `TIME_TYPES`. */
  stateIndex: number
  timeIndex: number
  /** Whole days. */
  period: Period
  totals: Partial<PromoterIncomeCount>
}

const yuan = (fen?: number) => (fen ? fen2yuan(fen, true) : 0)

/** The promoter's reward money, by state and by time. */
export default class WillIncome extends BaseScreen<{ defaultType?: number }, State> {
  private pager = new Pager<PromoterIncomeItem>(
    (page, isFirst) => this.load(page, isFirst),
    paging => this.setState({ paging }),
  )
  state: State = {
    paging: this.pager.paging,
    stateIndex: this.params.defaultType ?? 0,
    timeIndex: 0,
    period: {},
    totals: {},
  }

  componentDidMount() {
    this.pager.refresh()
  }

  private async load(index: number, isFirst: boolean) {
    const { stateIndex, timeIndex, period } = this.state
    const filter = { ...period, status: STATES[stateIndex]?.status, timeType: TIME_TYPES[timeIndex].field }
    const request = promoterIncomeApi.getIncomePage({ ...filter, index, limit: LIMIT })
    if (isFirst) this.loadTotals(period)
    const answer = await request
    if (answer.success) return { rows: answer.data, last: answer.data.length < LIMIT }
    toast(answer.message)
    return null
  }

  private async loadTotals(period: Period) {
    const answer = await this.latest(promoterIncomeApi.getIncomeCount(period))
    if (answer?.success) this.setState({ totals: answer.data })
    else if (answer) toast(answer.message)
  }

  private filterBy(change: Partial<State>) {
    this.setState(
      state => ({ ...state, ...change }),
      () => this.pager.refresh(true),
    )
  }

  private chooseRange = ({ startTime, endTime }: Period) =>
    this.filterBy({ period: { startTime: dayText(startTime), endTime: dayText(endTime) } })

  renderContentView() {
    const { paging, stateIndex, timeIndex, totals } = this.state
    return (
      <Page back={this.getBackView()} title="奖励金" scroll={false}>
        <ChipPanel
          title="选择分润状态"
          names={STATES.map(({ name }) => name)}
          selected={stateIndex}
          onSelect={index => this.filterBy({ stateIndex: index })}
          second={{
            title: '选择时间类型',
            names: TIME_TYPES.map(({ name }) => name),
            selected: timeIndex,
            onSelect: index => this.filterBy({ timeIndex: index }),
          }}
        >
          <PeriodBar
            totals={`限时奖励金¥${yuan(totals.incomeWait)}    已获得¥${yuan(totals.income)}`}
            onChange={this.chooseRange}
          />
          <PagerList
            pager={this.pager}
            paging={paging}
            footerTexts={FOOTER}
            renderItem={reward => <RewardRow reward={reward} timeType={TIME_TYPES[timeIndex]} />}
          />
        </ChipPanel>
      </Page>
    )
  }
}
