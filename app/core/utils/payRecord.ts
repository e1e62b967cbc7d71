interface PayRecord {
  /** `type_income`, `type_pay` or `type_refund`. */
  type?: string
  /** What was paid for. */
  relationType?: string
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

/** The kind of a transaction, as the wallet names it. */
export const titlePayRecord = ({ type = '', relationType = '' }: PayRecord): string => {
  // Enterprises pay such fees, and their promoters earn on them.
  if (relationType === 'relation_type_merchant_pay' && type === 'type_income') return '推广收益'
  return KINDS[relationType] ?? OF_GOODS[type] ?? ''
}
