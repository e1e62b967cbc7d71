interface PayRecord {
  /** `type_income`, `type_pay` or `type_refund`. */
  type?: string
  /** What was paid for. */
  relationType?: string
  /** Which share of a sale an income is. */
  batchNum?: string
}

const KINDS: Record<string, string> = {
  relation_type_gift: '打赏',
  relation_type_merchant_pay: '入驻续费',
  relation_type_group: '红包',
  relation_type_balance: '会员余额退回',
}

const OF_GOODS: Record<string, string> = {
  type_pay: '商品购买',
  type_income: '商品售卖',
  type_refund: '售后退款',
}

/** A business partner has two of them on his own sale. */
const COMMISSIONS: Record<string, string> = {
  customer_order_bonus: '全民赚佣',
  customer_order_member_bonus: '合伙人提成',
  customer_order_manager_bonus: '事业合伙人提成',
}

/** The kind of a transaction, as the wallet names it. */
export const titlePayRecord = ({ type = '', relationType = '', batchNum = '' }: PayRecord): string => {
  // Enterprises pay such fees, and their promoters earn on them.
  if (relationType === 'relation_type_merchant_pay' && type === 'type_income') return '推广收益'
  const isOfGoods = !relationType || relationType === 'relation_type_customer_order'
  return COMMISSIONS[batchNum] ?? KINDS[relationType] ?? (isOfGoods ? OF_GOODS[type] : '') ?? ''
}
