import { colors } from '../../component/theme'
import { CERT } from '../../core/calls/certification'
import type { CertRecord } from '../../core/types/certification'

export interface CertStatus {
  text: string
  color: string
  background: string
}

export const certColors = { passedGround: '#E0EFFF', refused: '#FF3B30', refusedGround: '#FFF5F4' }

const statuses: Record<number, CertStatus> = {
  [CERT.passed]: { text: '已认证', color: colors.main, background: certColors.passedGround },
  [CERT.underReview]: { text: '审核中', color: certColors.refused, background: certColors.refusedGround },
  [CERT.refused]: { text: '审核不通过', color: certColors.refused, background: certColors.refusedGround },
}

const NONE: CertStatus = { text: '未认证', color: colors.muted, background: colors.sunken }

export const certStatus = (record?: CertRecord | null): CertStatus =>
  (record && statuses[record.status]) || NONE

const statusText = (record?: CertRecord | null): string => certStatus(record).text

export const idCardStatusText = statusText
export const licenseStatusText = statusText

interface PhoneOwner {
  phone?: string | null
}

/** Whether the user's phone counts as certified. A record of another number than his present one does not. */
export const isPhoneCertified = (record?: CertRecord | null, user?: PhoneOwner | null): boolean => {
  if (!record) return Boolean(user?.phone)
  return record.status === CERT.passed && Number(record.url) > 0 && record.url === user?.phone
}
