import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { Answer } from '../../core/call'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import type { BilloutRecord } from '../../core/types/settlement'
import { fen2yuan } from '../../core/utils/money'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { useQueryPager } from '../../large_list/useQueryPager'
import { getBankIcon } from '../bankIcons'
import { timeText } from '../bills/billTexts'
import { MoneyRow, statusColor } from '../bills/MoneyRow'
import { type Period, PeriodBar } from '../bills/PeriodBar'
import { type MoneyQuery, withdrawalCalls } from '../calls'

const { fastSettlement_billouts, fastSettlement_userBilloutSum } = service(withdrawalCalls)

const renderWithdrawal = (data: BilloutRecord) => (
  <MoneyRow
    icon={getBankIcon(data.bank, w1(40))}
    title={data.bank || '银行卡'}
    time={timeText(data.createdTime)}
    amount={data.totalAmountYuan ? `¥${data.totalAmountYuan}` : ''}
    state={data.statusName}
    stateColor={statusColor(data.status)}
    onPress={() => openView('WalletSettlementCardHistory', { data, typeName: '提现记录' })}
  />
)

/** The user's withdrawals. */
export default function WalletWithdrawalCompanyHistory() {
  const { latest } = useScreen()
  const [period, setPeriod] = useState<Period>({})
  /** Fen; 0 while it is unknown. */
  const [total, setTotal] = useState(0)

  const loadTotal = async (query: MoneyQuery, rows: Promise<Answer<unknown>>) => {
    const answers = await latest(Promise.all([fastSettlement_userBilloutSum(query), rows]))
    if (!answers) return
    const [sum, { success: haveChanged }] = answers
    if (sum.success) setTotal(sum.data.totalAmount)
    else if (haveChanged) setTotal(0)
  }

  const pages = useQueryPager(
    period,
    async (days, pageIndex) => {
      const query = { ...days, statuses: '["2","3"]', pageIndex, pageLimit: 10 }
      const rows = fastSettlement_billouts(query)
      if (pageIndex === 1) loadTotal(query, rows)
      return loadedOf(await rows)
    },
    'type_withdraw',
  )

  const changePeriod = (days: Period) => {
    setPeriod(days)
    setTotal(0)
  }

  return (
    <Page back title="提现记录" scroll={false}>
      <PeriodBar totals={total > 0 ? `共计¥${fen2yuan(total)}` : ''} onChange={changePeriod} />
      <PagerList {...pages} renderItem={renderWithdrawal} />
    </Page>
  )
}
