import { MERCHANT_STATUS_PASTDUE, STATUS_TEXT } from '../core/merchantTypes'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'

/** The parameters of a screen that can work for an enterprise which the user manages by delegation. */
export interface ActingParams {
  permissionCode?: string | null
  permissionData?: Partial<Enterprise> | null
  showTitle?: boolean
}

/** The enterprise that a screen works for: the delegated one, else the user's own; "" when there is none. */
export const actingCode = ({ permissionCode }: ActingParams): string =>
  permissionCode || d.user?.merchantCode || ''

/** What the forms need to know of a delegated enterprise; nothing when the user acts for the own one. */
export const actingRecord = ({
  permissionCode,
  permissionData,
}: ActingParams): Partial<Enterprise> | undefined =>
  permissionData ?? (permissionCode ? { code: permissionCode } : undefined)

/** Whether the enterprise can start something new; says why not. A missing record is loaded for the next try. */
export const isReadyToSell = (record: Enterprise | null, load: () => void): boolean => {
  const refusal = record
    ? record.status === MERCHANT_STATUS_PASTDUE && STATUS_TEXT[record.status]
    : '企业数据获取中'
  if (refusal) toast(refusal)
  if (!record) load()
  return !refusal
}
