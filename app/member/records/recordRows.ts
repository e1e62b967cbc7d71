import type { MemberBalanceRecord, VipHistoryRecord } from '../../core/types/member'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'

export interface RecordGroup<T> {
  keyName: string
  value?: T[]
  /** What was charged and spent in the whole period, in fen. */
  recharge?: number
  expend?: number
}

export type RecordListRow<T> = { group: RecordGroup<T> } | { record: T }

/**
 * The rows of groups as their pages came. The first group has no header, nor has one that continues the
 * last.
 */
export const rowsOf = <T>(groups: readonly RecordGroup<T>[]): RecordListRow<T>[] =>
  groups.flatMap((group, index) => [
    ...(index > 0 && groups[index - 1].keyName !== group.keyName ? [{ group }] : []),
    ...(group.value ?? []).map(record => ({ record })),
  ])

/** What a row and a detail show of a record. */
export interface RecordFacts {
  /** A picture's address, or the kind of a change of the balance. */
  icon: { url?: string; kind?: MemberBalanceRecord['type'] }
  description?: string
  time: string
  sign: '+' | '-'
  amount: string
  couponName?: string
}

export const balanceFacts = ({
  type,
  remark,
  time,
  amount,
  couponName,
}: MemberBalanceRecord): RecordFacts => ({
  icon: { kind: type === 'consume' ? type : 'recharge' },
  description: remark,
  time: time ? format(time, 'YYYY-MM-DD HH:mm:ss') : '',
  sign: type === 'consume' ? '-' : '+',
  amount: `¥${fen2yuan(amount, true)}`,
  couponName,
})

export const historyFacts = ({ iconUrl, remarks, createdTime, valueStr }: VipHistoryRecord): RecordFacts => {
  const value = Number(valueStr) || 0
  return {
    icon: { url: iconUrl },
    description: remarks,
    time: createdTime,
    sign: value < 0 ? '-' : '+',
    amount: String(Math.abs(value)),
  }
}
