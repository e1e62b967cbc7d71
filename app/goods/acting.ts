import { merchantCalls } from '../core/calls/merchants'
import { MERCHANT_STATUS_PASTDUE, STATUS_TEXT } from '../core/merchantTypes'
import { service } from '../core/service'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'
import type { BaseScreen } from '../shell/BaseScreen'

const { merchantInfo } = service({ merchantInfo: merchantCalls.merchantInfo })
const REPEATS = 3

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

/** Loads the record of the acting enterprise, and again whenever a renewal has been paid. */
export const followEnterprise = (
  screen: BaseScreen<any, any>,
  code: string,
  onRecord: (record: Enterprise) => void,
): void => {
  const load = async (): Promise<void> => {
    if (!d.user || !code) return
    const answer = await screen.latest(merchantInfo(code), 'enterprise')
    if (!answer) return
    if (answer.success) return void (answer.data && onRecord(answer.data))
    if (screen.errorCount++ < REPEATS) return load()
    toast('获取企业信息失败')
  }
  screen.listen('pastDuePay', load)
  load()
}

/** Whether the enterprise can start something new; says why not. */
export const isReadyToSell = (record: Enterprise | null): boolean => {
  const refusal = record
    ? record.status === MERCHANT_STATUS_PASTDUE && STATUS_TEXT[record.status]
    : '企业数据获取中'
  if (refusal) toast(refusal)
  return !refusal
}
