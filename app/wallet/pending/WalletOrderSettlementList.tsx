import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { service } from '../../core/service'
import type { UserSettlement, WithdrawMode } from '../../core/types/settlement'
import { timeChangeDateNoTicket } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { BillIcon } from '../bills/BillIcon'
import { MoneyRow } from '../bills/MoneyRow'
import { billCalls } from '../calls'

const { fastSettlement_UserSettlements } = service(billCalls)

export interface WalletOrderSettlementListParams {
  mode?: WithdrawMode
}

/** The incomes that have not passed their audit yet. */
export default class WalletOrderSettlementList extends BaseScreen<
  WalletOrderSettlementListParams,
  { paging: Paging<UserSettlement> }
> {
  private pager = new Pager<UserSettlement>(
    page => this.load(page),
    paging => this.setState({ paging }),
  )
  state = { paging: this.pager.paging }

  componentDidMount() {
    this.pager.refresh()
  }

  private async load(index: number) {
    const { mode = 'order' } = this.params
    return loadedOf(
      await fastSettlement_UserSettlements({ mode, pendingStatus: true, index, limit: 20 }),
      '获取列表失败！',
    )
  }

  private renderIncome = (bill: UserSettlement) => (
    <MoneyRow
      icon={<BillIcon bill={bill} />}
      title={bill.summary}
      time={timeChangeDateNoTicket(bill.tradingTime)}
      amount={`¥${fen2yuan(bill.amount)}`}
      state="未审核金额"
      stateColor={colors.main}
      onPress={() => this.openView('WalletPaymentOfOrdersPayDetail', { data: bill })}
    />
  )

  renderContentView() {
    return (
      <Page back={this.getBackView()} title="未审核金额" scroll={false}>
        <PagerList pager={this.pager} paging={this.state.paging} renderItem={this.renderIncome} />
      </Page>
    )
  }
}
