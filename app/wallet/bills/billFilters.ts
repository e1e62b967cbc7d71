import type { SettlementBatchNum, UserSettlement } from '../../core/types/settlement'
import { fen2yuan } from '../../core/utils/money'
import type { BillQuery, BillTotals } from '../calls'

type Total = keyof BillTotals

export interface BillFilter {
  typeName: string
  relationType?: UserSettlement['relationType']
  batchNums?: SettlementBatchNum[]
  type?: UserSettlement['type'][]
  statuses?: string[]
  /** A second level of filters; the first of them stands for the whole kind. */
  kinds?: BillFilter[]
}

const GOODS = 'relation_type_customer_order'
const REBATE: SettlementBatchNum[] = ['customer_order_bonus']
const PARTNER: SettlementBatchNum[] = ['customer_order_member_bonus', 'customer_order_manager_bonus']
const PROMOTION: SettlementBatchNum[] = [
  'promoter_income',
  'promoter_owner_income',
  'promoter_owner_super_income',
  'promoter_owner_level3_income',
]
const SALES: SettlementBatchNum[] = ['customer_order_income', 'customer_order_income_supply']

const incomes = (typeName: string, batchNums: SettlementBatchNum[]): BillFilter => ({
  typeName,
  batchNums,
  type: ['type_income'],
})

const bothWays = (
  relationType: BillFilter['relationType'],
  received: string,
  given: string,
): BillFilter[] => [
  { typeName: '全部', relationType, type: ['type_income', 'type_pay'] },
  { typeName: received, relationType, type: ['type_income'] },
  { typeName: given, relationType, type: ['type_pay'], statuses: ['4'] },
]

export const billKinds: BillFilter[] = [
  { typeName: '全部交易' },
  { typeName: '商品购买', relationType: GOODS, type: ['type_pay'] },
  incomes('商品售卖', SALES),
  {
    typeName: '提成分润',
    kinds: [
      incomes('全部', [...REBATE, ...PARTNER, ...PROMOTION, ...SALES]),
      incomes('全民赚佣', REBATE),
      incomes('合伙人提成', PARTNER),
      incomes('推广收益', PROMOTION),
    ],
  },
  { typeName: '打赏', kinds: bothWays('relation_type_gift', '收到的打赏', '给TA打赏') },
  { typeName: '红包', kinds: bothWays('relation_type_group', '收到的红包', '给TA的红包') },
  // A fee that was paid back bears this name too.
  {
    typeName: '入驻续费',
    relationType: 'relation_type_merchant_pay',
    type: ['type_pay', 'type_refund'],
  },
  { typeName: '售后退款', type: ['type_refund'] },
]

export const filterAt = (kind: number, subKind: number): BillFilter =>
  billKinds[kind].kinds?.[subKind] ?? billKinds[kind]

export const billQuery = ({ relationType, batchNums, type, statuses }: BillFilter): BillQuery => ({
  relationType,
  batchNums: batchNums && JSON.stringify(batchNums),
  types: type && JSON.stringify(type),
  statuses: statuses && JSON.stringify(statuses),
})

const TOTALS: Record<UserSettlement['type'], [Total, string]> = {
  type_income: ['income', '收入'],
  type_pay: ['expense', '支出'],
  type_refund: ['refund', '退款'],
}

/**
 * The totals of income and expense that a filter covers, or that of refunds where it covers nothing else. Zeros are left
 * out.
 */
export const totalsText = (filter: BillFilter, totals: BillTotals): string =>
  (filter.type ?? (['type_income', 'type_pay'] as const))
    .filter((name, _, all) => name !== 'type_refund' || all.length === 1)
    .map(name => TOTALS[name])
    .filter(([field]) => totals[field] > 0)
    .map(([field, label]) => `${label}¥${fen2yuan(totals[field])}`)
    .join('  ')
