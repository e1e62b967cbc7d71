import type { CheckinOrderParams } from '../../core/types/fees'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { isName, isPhone } from '../../core/utils/texts'

/** What the check-in form asks. For a smart card `phone` is the holder's. */
export const EMPTY_APPLICANT = {
  name: '',
  shortName: '',
  tagCode: '',
  tagName: '',
  phone: '',
  incharge: '',
  inchargePhone: '',
  clerkHeadimg: '',
  clerkName: '',
  clerkWx: '',
  clerkPosition: '',
}
export type Applicant = typeof EMPTY_APPLICANT

export interface FormPlace {
  lat?: number | null
  lng?: number | null
  addr?: string
}

/** A condition that must hold, and what the user is told when it does not. */
export type Check = [holds: unknown, problem: string]

export const firstProblem = (checks: Check[]): string => checks.find(([holds]) => !holds)?.[1] ?? ''

export const phoneChecks = (phone: string): Check[] => [
  [phone, '请填写联系电话'],
  [isPhone(phone, true), '联系电话格式错误'],
]

export const inchargeChecks = ({
  incharge,
  inchargePhone,
}: Pick<Applicant, 'incharge' | 'inchargePhone'>): Check[] => [
  [incharge, '请填写负责人姓名'],
  [isName(incharge), '负责人姓名格式错误'],
  [inchargePhone, '请填写负责人电话'],
  [isPhone(inchargePhone), '负责人电话格式错误'],
]

export const applicantProblem = (checkinType: string, form: Applicant & FormPlace): string => {
  const isShort = form.name.length <= maxMerchantNameLength
  const industry: Check = [form.tagCode, '请选择经营行业']
  const own: Check[] =
    checkinType === '365'
      ? [
          [form.clerkHeadimg, '请上传头像'],
          [form.clerkName, '请填写姓名'],
          [form.phone, '请填写电话'],
          [isPhone(form.phone, false), '电话格式错误'],
          [form.name, '请填写公司名称'],
          [isShort, '公司名称长度超过限制'],
          [form.clerkPosition, '请填写职位'],
          industry,
        ]
      : [
          [form.name, '请填写名称'],
          [isShort, '企业名称长度超过限制'],
          industry,
          ...phoneChecks(form.phone),
          ...inchargeChecks(form),
        ]
  return firstProblem([...own, [form.lat && form.lng, '请定位地址'], [form.addr, '请填写详细地址']])
}

/** The applicant's part of the order. */
export const applicantParams = (checkinType: string, form: Applicant & FormPlace): CheckinOrderParams => {
  const { tagCode, tagName, clerkName, clerkHeadimg, clerkWx, clerkPosition, ...common } = form
  const card = checkinType === '365' && {
    clerkName,
    clerkHeadimg,
    clerkWx,
    clerkPosition,
    clerkPhone: form.phone,
  }
  return { ...common, tagList: JSON.stringify([tagCode]), ...card }
}
