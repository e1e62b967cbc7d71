import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { service } from '../../core/service'
import type { BilloutRecord } from '../../core/types/settlement'
import { timeChangeDate } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { getBankIcon } from '../bankIcons'
import { MoneyRow, statusColor } from '../bills/MoneyRow'
import { type Period, PeriodBar } from '../bills/PeriodBar'
import { type MoneyQuery, withdrawalCalls } from '../calls'

const { fastSettlement_billouts, fastSettlement_userBilloutSum } = service(withdrawalCalls)

interface State {
  paging: Paging<BilloutRecord>
  period: Period
  /** Fen. */
  total: number
}

/** The user's withdrawals. */
export default class WalletWithdrawalCompanyHistory extends BaseScreen<object, State> {
  private pager = new Pager<BilloutRecord>(
    page => this.load(page),
    paging => this.setState({ paging }),
  )
  state: State = { paging: this.pager.paging, period: {}, total: 0 }

  componentDidMount() {
    this.pager.refresh()
  }

  private async load(pageIndex: number) {
    const query = { ...this.state.period, statuses: '["2","3"]', pageIndex, pageLimit: 10 }
    if (pageIndex === 1) this.loadTotal(query)
    return loadedOf(await fastSettlement_billouts(query))
  }

  private async loadTotal(query: MoneyQuery) {
    const answer = await this.latest(fastSettlement_userBilloutSum(query))
    if (answer) this.setState({ total: answer.success ? answer.data.totalAmount : 0 })
  }

  private renderWithdrawal = (data: BilloutRecord) => (
    <MoneyRow
      icon={getBankIcon(data.bank, w1(40))}
      title={data.bank || '银行卡'}
      time={timeChangeDate(data.createdTime)}
      amount={data.totalAmountYuan ? `¥${data.totalAmountYuan}` : ''}
      state={data.statusName}
      stateColor={statusColor(data.status)}
      onPress={() => this.openView('WalletSettlementCardHistory', { data, typeName: '提现记录' })}
    />
  )

  renderContentView() {
    const { paging, total } = this.state
    return (
      <Page back={this.getBackView()} title="提现记录" scroll={false}>
        <PeriodBar
          totals={total > 0 ? `共计¥${fen2yuan(total)}` : ''}
          onChange={period => this.setState({ period, total: 0 }, () => this.pager.refresh(true))}
        />
        <PagerList pager={this.pager} paging={paging} renderItem={this.renderWithdrawal} />
      </Page>
    )
  }
}
