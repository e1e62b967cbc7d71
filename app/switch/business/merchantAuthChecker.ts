import {
  auditStatusFail,
  auditStatusNot,
  auditStatusPass,
  auditStatusProgress,
} from '../../core/checkinConstants'
import {
  CHECKING_BUTTOM_TEXT,
  CHECKING_TEXT,
  MERCHANT_STATUS_LOGOUT,
  MERCHANT_STATUS_NOT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
  STATUS_TEXT,
} from '../../core/merchantTypes'
import { toast } from '../../core/toast'
import type { StepInfo } from '../../core/types/user'

/** The enterprise record as far as the gate reads it. */
export interface GatedEnterprise {
  merchantTypeStatus?: number
  hidden?: number
  reason?: string
  merchantTypeAudit?: unknown
  statusAudit?: number
  dataStatus?: number
  [field: string]: any
}

export interface Admission {
  status: boolean
  data: '获取成功' | '客服下架' | '当前企业的状态不对' | '企业资料问题'
  contentText: string
  sureText: string
}

type Record = GatedEnterprise | null | undefined

let record: Record
let answer: Admission

const notice = (index: number) => {
  answer.data = '企业资料问题'
  answer.contentText = CHECKING_TEXT[index]
  answer.sureText = CHECKING_BUTTOM_TEXT[index]
  return false
}

const isGetMerchantInfo = (): boolean => {
  if (record === null) toast('企业数据获取中！')
  if (record === undefined) toast('企业数据获取失败！')
  return Boolean(record)
}

const isHidden = (): boolean => {
  if (record!.hidden !== 1) return true
  answer.data = '客服下架'
  return false
}

const isMerchantTypeStatus = (): boolean => {
  const status = record!.merchantTypeStatus
  if (status === MERCHANT_STATUS_PSAA) return true
  answer.data = '当前企业的状态不对'
  toast(STATUS_TEXT[Number(status)])
  return false
}

const noticeOfAudit = ({ statusAudit, dataStatus }: GatedEnterprise): number => {
  if (statusAudit === auditStatusProgress || statusAudit === auditStatusNot) {
    return dataStatus === auditStatusNot ? 1 : 2
  }
  return statusAudit === auditStatusFail ? 3 : 0
}

const isDataStatus = (): boolean => {
  const { merchantTypeStatus, dataStatus, merchantTypeAudit } = record!
  const isAdmitted =
    merchantTypeStatus === MERCHANT_STATUS_PSAA || merchantTypeStatus === MERCHANT_STATUS_PASTDUE
  if (isAdmitted) return dataStatus === auditStatusPass || dataStatus !== auditStatusNot || notice(0)
  return merchantTypeAudit ? notice(noticeOfAudit(record!)) : false
}

const isCanEnterVontinuation = (step?: StepInfo | null): boolean => {
  const status = record!.merchantTypeStatus
  if (status === MERCHANT_STATUS_LOGOUT) toast('企业已注销！')
  return status !== MERCHANT_STATUS_LOGOUT && (status !== MERCHANT_STATUS_NOT || Boolean(step))
}

/** All tests run, even after one has failed: each may say more. */
const decide = (...tests: (() => boolean)[]): Admission => {
  answer.status = isGetMerchantInfo() && tests.map(test => test()).every(Boolean)
  return answer
}

/** Says whether an enterprise's state allows a business function, and if not, why. */
export const merchantAuthChecker = {
  /** Every question starts with the record; no answer carries over. */
  initData(next: Record) {
    record = next
    answer = { status: true, data: '获取成功', contentText: '', sureText: '' }
  },
  getAuthInRoutes: () => decide(isHidden, isMerchantTypeStatus, isDataStatus),
  /** For renewal and upgrade. */
  isCanContinuation: (step?: StepInfo | null) => decide(() => isCanEnterVontinuation(step), isDataStatus),
}
