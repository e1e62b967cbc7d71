import type { CardStyleRecord } from '../../../core/calls/cardHolder'
import { merchantName } from '../../../core/merchantTypes'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import type { User } from '../../../core/types/user'
import { jsonParse } from '../../../core/utils/json'
import { toUrl } from '../../../core/utils/mediaAddress'
import { isRealPhone } from '../../../core/utils/texts'
import type { ClerkApplyRequest } from '../calls'

export type ApplyForm = Record<'name' | 'position' | 'phone' | 'email' | 'wx' | 'qq' | 'headimg', string>

export interface ApplyParams {
  /** The enterprise. */
  data?: Pick<Enterprise, 'code'> & Partial<Enterprise>
  /** An owner makes his own card. */
  isManage?: boolean
  /** Invited by the business partner `parentUserId`. */
  bNeedAudit?: boolean
  parentUserId?: string
  go_back_key?: string
}

type Applicant = Partial<Pick<User, 'phone' | 'headimg'>> | null

const LONGEST = 30

/** The form's fields out of a card or a template; what it lacks is empty. */
export const formOf = ({ name, position, phone, email, wx, qq, headimg }: Partial<ApplyForm>): ApplyForm => ({
  name: name ?? '',
  position: position ?? '',
  phone: phone ?? '',
  email: email ?? '',
  wx: wx ?? '',
  qq: qq ?? '',
  headimg: headimg ?? '',
})

/** The first thing that is wrong with the form; "" when it can be sent. */
export const faultOf = ({ name, position, phone, headimg }: ApplyForm, user: Applicant): string => {
  if (!name.trim()) return '请填写名称'
  if (name.length > LONGEST) return '名称长度不能超过30个字'
  if (!position.trim()) return '请填写职位'
  if (position.trim().length > LONGEST) return '职位长度不能超过30个字'
  if (!phone && !user?.phone) return '请填写手机号码'
  if (phone && !isRealPhone(phone)) return '请正确填写手机号码'
  return headimg || user?.headimg ? '' : '请上传头像'
}

export const requestOf = (
  form: ApplyForm & { clerkskinUrl: string; addr?: string },
  user: Applicant,
  { data, bNeedAudit, parentUserId }: ApplyParams,
): ClerkApplyRequest => ({
  ...form,
  merchantCode: data?.code ?? '',
  company: merchantName(data),
  styleType: 'business',
  phone: form.phone || (user?.phone ?? ''),
  headimg: toUrl(form.headimg || user?.headimg),
  ...(bNeedAudit && parentUserId
    ? { status: 1, parentUserId, role: SHARED_PARTNER, inviteStatus: 1 }
    : { role: BUSINESS_PARTNER, inviteStatus: 2 }),
})

/** The skins of the business style. The last list wins; a text that cannot be read ends the search. */
export const businessSkins = (styles: CardStyleRecord[]): string[] => {
  let skins: string[] = []
  for (const { styleValue, jsonUrl } of styles)
    for (const text of jsonUrl ?? []) {
      const lists = jsonParse(text)
      if (!lists) return skins
      if (styleValue === 'business' && Array.isArray(lists.clerkskin) && lists.clerkskin.length)
        skins = lists.clerkskin
    }
  return skins
}
