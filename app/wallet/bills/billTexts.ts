import { type BilloutRecord, settlementStatus, type UserSettlement } from '../../core/types/settlement'
import { format } from '../../core/utils/dates'
import { jsonParse } from '../../core/utils/json'
import { fen2yuan, minusYuan } from '../../core/utils/money'
import { titlePayRecord } from '../../core/utils/payRecord'
import type { BilledOrder, Tip } from '../calls'

/** The tip, the order or the enterprise that a bill is about. Each is missing until it has been fetched. */
export interface BillSubject {
  tip?: Tip
  order?: BilledOrder
  merchant?: { name: string } | null
}

export interface BillTexts {
  headline: string
  amount: string
  kind: string
  /** Why the payment or withdrawal has failed. */
  result: string
  lines: [label: string, value: string][]
}

const STATUSES: Record<number, string> = { 1: '待审核', 2: '待结算', 3: '结算中', 4: '已结算' }
const PAY_MODES: Record<string, string> = { WEIXIN_GZH: '微信支付', BANK: '银联支付' }
const DONE = '交易成功'

export const isNormalStatus = (status?: number): boolean => status === 2 || status === 4

export const isOrderBill = ({ relationType }: UserSettlement): boolean =>
  relationType === 'relation_type_customer_order'

/** An order's bill keeps the pictures of its goods, any other bill one picture. */
export const billPicture = (bill: UserSettlement): string | undefined =>
  (isOrderBill(bill) ? jsonParse(bill.picture)?.illustration?.[0] : bill.picture) || undefined

const SIGNS: Record<string, string | undefined> = { type_pay: '-', type_income: '+', type_refund: '+' }

/** The amount in yuan, with a minus for an expense and a plus for an income. Zero has no sign, nor what may be either. */
export const signedAmount = ({ type, amount }: Pick<UserSettlement, 'type' | 'amount'>): string => {
  const yuan = fen2yuan(amount)
  if (!Number(yuan)) return yuan
  return (SIGNS[type] ?? '') + yuan
}

export const timeText = (time?: number): string => (time ? format(time, 'YYYY年MM月DD日 HH:mm:ss') : '')

const filled = (lines: [string, string | undefined][]) =>
  lines.filter((line): line is [string, string] => Boolean(line[1]))

const orderHeadline = ({ type, status }: UserSettlement, order?: BilledOrder) => {
  if (type === 'type_pay') return `购买-从${order?.onshelfStore?.name ?? ''}买入`
  if (type === 'type_income') return `卖出-给${order?.user?.nickname ?? ''}`
  return type === 'type_refund' ? `商家-${order?.store?.name ?? ''}-${STATUSES[status] ?? ''}` : ''
}

/** What depends on the kind of the bill: its headline, and label and value of the first line. */
const subjectTexts = (
  bill: UserSettlement,
  { tip, order, merchant }: BillSubject,
): [string, string, string] => {
  if (isOrderBill(bill)) return [orderHeadline(bill, order), '商品名称', order?.productName ?? '']
  if (bill.relationType === 'relation_type_merchant_pay')
    return [bill.summary, '入驻企业', merchant?.name ?? '']
  if (bill.relationType !== 'relation_type_gift') return [bill.relationType ? bill.summary : '', '', '']
  const price = tip ? `¥${fen2yuan(tip.price)}` : ''
  return bill.type === 'type_pay'
    ? [`打赏-给${tip?.toUserNickname ?? ''}`, '给Ta打赏', price]
    : [`打赏-来自${tip?.fromUserNickname ?? ''}`, '收到打赏', price]
}

const stateText = (bill: UserSettlement) => {
  const isAwaited = bill.type === 'type_income' && bill.status === settlementStatus.awaitingAudit
  // Beyond lie failures, and states that only the platform can name.
  if (isAwaited || bill.status > settlementStatus.settled) return bill.statusName
  return (isOrderBill(bill) && bill.type === 'type_refund' && STATUSES[bill.status]) || DONE
}

export const billTexts = (bill: UserSettlement, subject: BillSubject, typeName = ''): BillTexts => {
  const [headline, label, value] = subjectTexts(bill, subject)
  const lines: BillTexts['lines'] = label ? [[label, value]] : []
  return {
    headline,
    amount: bill.type === 'type_pay' ? minusYuan(bill.amount) : `¥${fen2yuan(bill.amount)}`,
    kind: titlePayRecord(bill),
    result: isNormalStatus(bill.status) ? '' : (bill.result ?? ''),
    lines: [
      ...lines,
      ['当前状态', stateText(bill)],
      ['交易类型', typeName === '红包' ? typeName : titlePayRecord(bill)],
      [bill.type === 'type_income' ? '收入时间' : '支付时间', timeText(bill.tradingTime)],
      ...filled([
        ['交易单号', bill.code],
        ['商户单号', bill.relationCode],
        ['支付方式', PAY_MODES[bill.payMode ?? '']],
        ['备注', bill.statusName],
      ]),
    ],
  }
}

export const withdrawalTexts = (record: BilloutRecord): BillTexts => ({
  headline: '钱包提现',
  amount: `¥${fen2yuan(record.totalAmount)}`,
  kind: '提现',
  result: isNormalStatus(record.status) ? '' : (record.result ?? ''),
  lines: [
    ['提现银行', record.bank ?? ''],
    ['当前状态', record.statusName],
    ['交易类型', '提现'],
    ['提现日期', timeText(record.createdTime)],
    ...filled([
      ['交易单号', record.code],
      ['备注', record.statusName],
    ]),
  ],
})
