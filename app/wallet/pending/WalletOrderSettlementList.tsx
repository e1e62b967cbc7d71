import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import type { UserSettlement, WithdrawMode } from '../../core/types/settlement'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { BillIcon } from '../bills/BillIcon'
import { MoneyRow } from '../bills/MoneyRow'
import { billCalls } from '../calls'

const { fastSettlement_UserSettlements } = service(billCalls)

export interface WalletOrderSettlementListParams {
  mode?: WithdrawMode
}

const renderIncome = (bill: UserSettlement) => (
  <MoneyRow
    icon={<BillIcon bill={bill} />}
    title={bill.summary}
    titleLines={2}
    time={format(bill.tradingTime, 'YYYY年MM月DD日')}
    amount={`¥${fen2yuan(bill.amount)}`}
    state={bill.statusName}
    stateColor={colors.main}
    onPress={() => openView('WalletPaymentOfOrdersPayDetail', { data: bill })}
  />
)

/** The incomes that have not passed their audit yet. */
export default function WalletOrderSettlementList({ mode = 'order' }: WalletOrderSettlementListParams) {
  const pages = usePager<UserSettlement>(async index =>
    loadedOf(
      await fastSettlement_UserSettlements({ mode, pendingStatus: true, index, limit: 20 }),
      '获取列表失败！',
    ),
  )
  return (
    <Page back title="未审核金额" scroll={false}>
      <PagerList {...pages} renderItem={renderIncome} />
    </Page>
  )
}
