import { useCallback, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { ChipPanel } from '../../component/tabs/ChipPanel'
import { TopTabBar, tabsOf } from '../../component/tabs/TopTabBar'
import { colors } from '../../component/theme'
import type { Answer } from '../../core/call'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { settlementStatus, type UserSettlement } from '../../core/types/settlement'
import { format } from '../../core/utils/dates'
import { titlePayRecord } from '../../core/utils/payRecord'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { useQueryPager } from '../../large_list/useQueryPager'
import { type BillQuery, billCalls } from '../calls'
import { BillIcon } from './BillIcon'
import { type BillFilter, billKinds, billQuery, filterAt, totalsText } from './billFilters'
import { signedAmount } from './billTexts'
import { MoneyRow } from './MoneyRow'
import { type Period, PeriodBar } from './PeriodBar'

const { fastSettlement_UserSettlements, fastSettlement_UserSettlementSum } = service(billCalls)

export interface WalletBillListParams {
  /** The name of the kind of bills that shows first. */
  typeName?: string
}

interface Query {
  /** Indexes in `billKinds` and in the kinds under it. */
  kind: number
  subKind: number
  period: Period
}

const KIND_NAMES = billKinds.map(({ typeName }) => typeName)

function BillRow({ bill, typeName }: { bill: UserSettlement; typeName: string }) {
  const hasFailed = bill.status > settlementStatus.settled
  return (
    <MoneyRow
      icon={<BillIcon bill={bill} />}
      title={bill.summary}
      time={format(bill.tradingTime, 'YYYY-MM-DD HH:mm')}
      amount={signedAmount(bill)}
      amountColor={bill.type === 'type_pay' || hasFailed ? colors.title : colors.price}
      state={hasFailed ? bill.result || bill.statusName : titlePayRecord(bill)}
      stateColor={hasFailed ? colors.danger : undefined}
      onPress={() => openView('WalletSettlementCardHistory', { data: bill, typeName })}
    />
  )
}

/** All bills of the user, by kind and period. */
export default function WalletBillList({ typeName = '' }: WalletBillListParams) {
  const { latest } = useScreen()
  const [totals, setTotals] = useState('')
  const [query, setQuery] = useState<Query>({
    kind: Math.max(0, KIND_NAMES.indexOf(typeName)),
    subKind: 0,
    period: {},
  })
  const { kind, subKind } = query

  const loadTotals = async (filter: BillFilter, asked: BillQuery, rows: Promise<Answer<unknown>>) => {
    const answers = await latest(Promise.all([fastSettlement_UserSettlementSum(asked), rows]))
    if (!answers) return
    const [sum, { success: haveChanged }] = answers
    if (sum.success) setTotals(totalsText(filter, sum.data))
    else if (haveChanged) setTotals('')
  }

  const pages = useQueryPager(query, async ({ period, ...places }, pageIndex) => {
    const filter = filterAt(places.kind, places.subKind)
    const asked = { ...billQuery(filter), ...period, pageIndex, pageLimit: 10 }
    const rows = fastSettlement_UserSettlements(asked)
    if (pageIndex === 1) loadTotals(filter, asked, rows)
    return loadedOf(await rows)
  })

  const filterBy = (change: Partial<Query>) => {
    setQuery({ ...query, ...change })
    setTotals('')
  }

  const renderBill = useCallback(
    (bill: UserSettlement) => <BillRow bill={bill} typeName={KIND_NAMES[kind]} />,
    [kind],
  )

  const { kinds } = billKinds[kind]
  return (
    <Page back title="账单" scroll={false}>
      <ChipPanel
        title="选择交易类型"
        names={KIND_NAMES}
        selected={kind}
        onSelect={index => filterBy({ kind: index, subKind: 0 })}
      >
        {kinds && (
          <TopTabBar
            tabs={tabsOf(kinds.map(kindOfTab => kindOfTab.typeName))}
            selected={subKind}
            onSelect={index => filterBy({ subKind: index })}
          />
        )}
        <PeriodBar totals={totals} onChange={period => filterBy({ period })} />
        <PagerList {...pages} renderItem={renderBill} />
      </ChipPanel>
    </Page>
  )
}
