import { present } from '../columns'

/** The red lines that say why a price cannot be typed. */
export const lockNotes = (isEditable: boolean, hasCommissionLock: boolean): string[] =>
  present(
    !isEditable && '零售价已经被厂家锁定，不可更改',
    hasCommissionLock && '总店已锁定分佣金额和零售价，如有疑问请联系总店',
  )
