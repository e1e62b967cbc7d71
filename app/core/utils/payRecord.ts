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
}

const OF_GOODS: Record<string, string> = {
  type_pay: '商品购买',
  type_income: '商品售卖',
  type_refund: '售后退款',
}

/** The kind of a transaction, as the wallet names it. */
export const titlePayRecord = ({ type = '', relationType = '' }: PayRecord): string =>
  KINDS[relationType] ?? OF_GOODS[type] ?? ''
