import { MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import type { Enterprise } from '../../core/types/enterprise'
import { DELETED, EXPIRED, OFF_SHELF, type SourceRecord, TAKEN_DOWN } from '../../core/types/source'

export interface Applicant {
  /** The user has an enterprise, or acts for one. */
  hasEnterprise: boolean
  /** Null while it loads. */
  enterprise: Pick<Enterprise, 'status'> | null
  /** The enterprise is an office of public affairs. */
  isOfficial: boolean
}

type Source = Pick<SourceRecord, 'status' | 'typeCode'>

const NOT_JOINED = '您还未入驻企业或品牌厂家'

const applicantRefusal = ({ hasEnterprise, enterprise, isOfficial }: Applicant, expired: string): string => {
  if (!hasEnterprise) return NOT_JOINED
  if (!enterprise) return '企业数据获取中'
  if (isOfficial) return '当前角色不适用'
  if (enterprise.status === MERCHANT_STATUS_PSAA) return ''
  return enterprise.status === MERCHANT_STATUS_PASTDUE ? expired : NOT_JOINED
}

const sourceRefusal = ({ status }: Source, expired: string): string => {
  if (status === EXPIRED) return expired
  if (status === DELETED) return '货源已失效'
  return status === OFF_SHELF || status === TAKEN_DOWN ? '货源已下架' : ''
}

/** Why one source cannot be applied for; "" when it can. */
export const singleRefusal = (applicant: Applicant, source: Source): string =>
  applicantRefusal(applicant, '您的企业或品牌厂家已过期') || sourceRefusal(source, '货源已过期')

/** Why the sources of a shop cannot be applied for all at once; "" when they can. */
export const shopRefusal = (applicant: Applicant, source: Source): string =>
  source.typeCode === 'estate'
    ? '房产项目不支持整店代理'
    : sourceRefusal(source, '货源已失效') || applicantRefusal(applicant, '您的企业已过期')
