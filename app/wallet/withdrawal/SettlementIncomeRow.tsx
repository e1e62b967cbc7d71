import { w1 } from '../../component/screenScale'
import type { UserSettlement } from '../../core/types/settlement'
import { fen2yuan } from '../../core/utils/money'
import { BillIcon } from '../bills/BillIcon'
import { timeText } from '../bills/billTexts'
import { MoneyRow, statusColor } from '../bills/MoneyRow'

/** A row of the list of incomes that can be withdrawn. */
export function SettlementIncomeRow({ data }: { data: UserSettlement }) {
  return (
    <MoneyRow
      icon={<BillIcon bill={data} size={w1(32)} />}
      title={data.summary || data.memo}
      time={timeText(data.settledTime)}
      amount={`￥${data.amountYuan ?? fen2yuan(data.amount)}`}
      state={data.statusName}
      stateColor={statusColor(data.status)}
    />
  )
}
