import { w1 } from '../../component/screenScale'
import type { UserSettlement } from '../../core/types/settlement'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { BillIcon } from '../bills/BillIcon'
import { MoneyRow, statusColor } from '../bills/MoneyRow'

/** An income that waits for its withdrawal. */
export function SettlementIncomeRow({ data }: { data: UserSettlement }) {
  return (
    <MoneyRow
      icon={<BillIcon bill={data} size={w1(32)} />}
      title={data.summary || data.memo}
      time={data.settledTime ? format(data.settledTime, 'YYYY年MM月DD日 HH:mm:ss') : ''}
      amount={`￥${data.amountYuan ?? fen2yuan(data.amount)}`}
      state={data.statusName}
      stateColor={statusColor(data.status)}
    />
  )
}
