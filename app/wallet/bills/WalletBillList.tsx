import { Page } from '../../component/layout/Page'
import { ChipPanel } from '../../component/tabs/ChipPanel'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { colors } from '../../component/theme'
import { service } from '../../core/service'
import { settlementStatus, type UserSettlement } from '../../core/types/settlement'
import { timeChangeDateWithHour } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { titlePayRecord } from '../../core/utils/payRecord'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { type BillQuery, billCalls } from '../calls'
import { BillIcon } from './BillIcon'
import { type BillFilter, billKinds, billQuery, filterAt, totalsText } from './billFilters'
import { MoneyRow } from './MoneyRow'
import { type Period, PeriodBar } from './PeriodBar'

const { fastSettlement_UserSettlements, fastSettlement_UserSettlementSum } = service(billCalls)

export interface WalletBillListParams {
  /** The name of the kind to begin with. */
  typeName?: string
}

interface State {
  paging: Paging<UserSettlement>
  kind: number
  subKind: number
  period: Period
  totals: string
}

const KIND_NAMES = billKinds.map(({ typeName }) => typeName)

/** All bills of the user, by kind and period. */
export default class WalletBillList extends BaseScreen<WalletBillListParams, State> {
  private pager = new Pager<UserSettlement>(
    page => this.load(page),
    paging => this.setState({ paging }),
  )
  state: State = {
    paging: this.pager.paging,
    kind: Math.max(0, KIND_NAMES.indexOf(this.params.typeName ?? '')),
    subKind: 0,
    period: {},
    totals: '',
  }

  componentDidMount() {
    this.pager.refresh()
  }

  private async load(pageIndex: number) {
    const filter = filterAt(this.state.kind, this.state.subKind)
    const query = { ...billQuery(filter), ...this.state.period, pageIndex, pageLimit: 10 }
    if (pageIndex === 1) this.loadTotals(filter, query)
    return loadedOf(await fastSettlement_UserSettlements(query))
  }

  private async loadTotals(filter: BillFilter, query: BillQuery) {
    const answer = await this.latest(fastSettlement_UserSettlementSum(query))
    if (answer) this.setState({ totals: answer.success ? totalsText(filter, answer.data) : '' })
  }

  private filterBy(change: Partial<State>) {
    this.setState(
      state => ({ ...state, ...change, totals: '' }),
      () => this.pager.refresh(true),
    )
  }

  private renderBill = (bill: UserSettlement) => {
    const isExpense = bill.type === 'type_pay'
    const hasFailed = bill.status === settlementStatus.failed
    return (
      <MoneyRow
        icon={<BillIcon bill={bill} />}
        title={bill.summary}
        time={timeChangeDateWithHour(bill.tradingTime)}
        amount={`${isExpense ? '-' : '+'}${fen2yuan(bill.amount)}`}
        amountColor={isExpense || hasFailed ? colors.title : colors.price}
        state={hasFailed ? bill.result || bill.statusName : titlePayRecord(bill)}
        stateColor={hasFailed ? colors.danger : undefined}
        onPress={() =>
          this.openView('WalletSettlementCardHistory', { data: bill, typeName: KIND_NAMES[this.state.kind] })
        }
      />
    )
  }

  renderContentView() {
    const { paging, kind, subKind, totals } = this.state
    const { kinds } = billKinds[kind]
    return (
      <Page back={this.getBackView()} title="账单" scroll={false}>
        <ChipPanel
          title="选择交易类型"
          names={KIND_NAMES}
          selected={kind}
          onSelect={index => this.filterBy({ kind: index, subKind: 0 })}
        >
          {kinds && (
            <TopTabBar
              tabs={tabsOf(kinds.map(({ typeName }) => typeName))}
              selected={subKind}
              onSelect={index => this.filterBy({ subKind: index })}
            />
          )}
          <PeriodBar totals={totals} onChange={period => this.filterBy({ period })} />
          <PagerList pager={this.pager} paging={paging} renderItem={this.renderBill} />
        </ChipPanel>
      </Page>
    )
  }
}
