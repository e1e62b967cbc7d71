import {
  auditStatusFail,
  auditStatusNot,
  auditStatusProgress,
  isUnfinished,
} from '../../../../core/checkinConstants'
import {
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_FAIL,
  MERCHANT_STATUS_LOGOUT,
  MERCHANT_STATUS_NOT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../../../../core/merchantTypes'
import type { AuditedEnterprise } from '../../../../core/types/enterprise'
import type { StepInfo } from '../../../../core/types/user'
import { NO_LIVE } from '../../../../switch/business/BusinessRouter'

/** The record of the enterprise, or why there is none. */
export type HeldRecord = AuditedEnterprise | 'loading' | 'failed'

/** Why a function stays closed. An empty one tells the user nothing. */
export interface Refusal {
  toast?: string
  alert?: string
  title?: string
  /** The button of the alert that leads to the remedy: the enterprise's data, or its open fee order. */
  remedy?: { label: string; leadsTo: 'data' | 'feeOrder' }
  isTakenDown?: boolean
}

/** The check before a function opens. Null lets the user pass. */
export type Gate = (record: HeldRecord, feeOrder?: StepInfo | null) => Refusal | null

const SILENT: Refusal = {}
const NO_RECORD = { loading: { toast: '企业数据获取中！' }, failed: { toast: '企业数据获取失败！' } }

const toData = (alert: string, label = '前去完善'): Refusal => ({ alert, remedy: { label, leadsTo: 'data' } })

/** Passes an enterprise with complete data that is in force or expired. */
export const checkMerchantCheckInStatus: Gate = (record, feeOrder) => {
  if (typeof record === 'string') return NO_RECORD[record]
  const { merchantTypeStatus: status, statusAudit } = record
  const isIncomplete = record.dataStatus === 0
  if (status === MERCHANT_STATUS_LOGOUT) return { toast: '企业已注销！' }
  if (status === MERCHANT_STATUS_NOT && !feeOrder) return SILENT
  if (status === MERCHANT_STATUS_PSAA || status === MERCHANT_STATUS_PASTDUE)
    return isIncomplete ? toData('资料未完善，请尽快完善') : null
  if (record.merchantTypeAudit === null) return SILENT
  if (statusAudit === auditStatusProgress || statusAudit === auditStatusNot)
    return isIncomplete ? toData('审核中，请尽快完善资料') : { alert: '审核中，功能暂未开放' }
  return statusAudit === auditStatusFail ? toData('审核失败，请重新上传资料', '重新上传') : SILENT
}

const STATUS_TOASTS: Record<number, string> = {
  [MERCHANT_STATUS_NOT]: '未入驻企业！',
  [MERCHANT_STATUS_PASTDUE]: '企业已过期！',
  [MERCHANT_STATUS_FAIL]: '企业审核不通过！',
  [MERCHANT_STATUS_LOGOUT]: '企业已注销！',
}

/** Passes an enterprise that is in force or under audit. */
export const checkMerchantTypeStatus: Gate = record => {
  if (typeof record === 'string') return NO_RECORD[record]
  const status = record.merchantTypeStatus
  return status === MERCHANT_STATUS_PSAA || status === MERCHANT_STATUS_AUDIT
    ? null
    : { toast: STATUS_TOASTS[status] }
}

/** `rule` is asked only when `gate` has passed, and so only with a loaded record. */
const behind =
  (gate: Gate, rule: (record: AuditedEnterprise, feeOrder?: StepInfo | null) => Refusal | null): Gate =>
  (record, feeOrder) =>
    gate(record, feeOrder) ?? rule(record as AuditedEnterprise, feeOrder)

const openOrder = (feeOrder?: StepInfo | null): Refusal | null =>
  isUnfinished(feeOrder)
    ? {
        title: '通知',
        alert: '存在进行中的续费/升级线上缴纳，请完成缴费或终止缴费',
        remedy: { label: '前往查看', leadsTo: 'feeOrder' },
      }
    : null

export const bothGates = behind(checkMerchantCheckInStatus, checkMerchantTypeStatus)

const notTakenDown = behind(bothGates, ({ hidden }) => (hidden === 1 ? { isTakenDown: true } : null))

export const renewalGate = behind(checkMerchantCheckInStatus, (_, feeOrder) => openOrder(feeOrder))

export const upgradeGate = behind(checkMerchantCheckInStatus, ({ natureSrc }, feeOrder) =>
  natureSrc === 0
    ? { title: '温馨提示', ...toData('个人企业不允许升级品牌厂家，请在企业信息中修改入驻类型', '前去修改') }
    : openOrder(feeOrder),
)

export const sourcesGate = behind(notTakenDown, ({ docsAudit }) =>
  docsAudit === auditStatusFail ? toData('资料审核未通过，无法使用该功能') : null,
)

export const liveGate = behind(notTakenDown, ({ status }) =>
  NO_LIVE[status ?? NaN] ? { toast: NO_LIVE[status ?? NaN] } : null,
)
