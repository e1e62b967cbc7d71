import type { ShareParamsRecord } from '../../core/types/share'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { isPhone } from '../../core/utils/texts'
import { INVITATIONS, type Invitation } from './invitations'

export const EMPTY_INVITEE = {
  clerkHeadimg: '',
  clerkName: '',
  clerkPhone: '',
  clerkWx: '',
  /** The company's name. */
  name: '',
  clerkPosition: '',
  tagCode: '',
  tagName: '',
  promoterCode: '',
}

export type InviteeTexts = typeof EMPTY_INVITEE
export type Invitee = InviteeTexts & { lat?: number; lng?: number; addr?: string }

export type InviteeField = Exclude<keyof InviteeTexts, 'tagName'> | 'address'

/** One of the forms in which a promoter fills in the invitee's data in advance. */
export interface InviteeForm {
  title: string
  invitation: Invitation
  /** In the order in which they are checked. */
  fields: InviteeField[]
  record: (invitee: Invitee) => ShareParamsRecord
}

/** What is wrong with a field, if anything. */
const CHECKS: Partial<Record<InviteeField, (invitee: Invitee) => string | false>> = {
  clerkHeadimg: one => !one.clerkHeadimg && '请上传头像',
  clerkName: one => !one.clerkName && '请填写姓名',
  clerkPhone: one => (one.clerkPhone ? !isPhone(one.clerkPhone, false) && '电话格式错误' : '请填写电话'),
  name: one =>
    one.name ? one.name.length > maxMerchantNameLength && '公司名称长度超过限制' : '请填写公司名称',
  clerkPosition: one => !one.clerkPosition && '请填写职位',
  tagCode: one => !one.tagCode && '请选择经营行业',
  address: one => (one.lat && one.lng ? !one.addr && '请填写详细地址' : '请定位地址'),
  promoterCode: one => !one.promoterCode && '请填写邀请码',
}

/** The message of the first check that fails; empty when all pass. */
export const inviteeRefusal = ({ fields }: InviteeForm, invitee: Invitee): string =>
  fields.map(field => CHECKS[field]?.(invitee)).find(Boolean) || ''

export const smartCardForm: InviteeForm = {
  title: '邀请开通名片',
  invitation: INVITATIONS.smartCard,
  fields: [
    'clerkHeadimg',
    'clerkName',
    'clerkWx',
    'name',
    'clerkPosition',
    'tagCode',
    'address',
    'promoterCode',
  ],
  record: ({ clerkPhone, ...invitee }) => invitee,
}

export const exclusiveForm: InviteeForm = {
  title: '邀请专属小程序',
  invitation: { ...INVITATIONS.exclusive, title: '邀请您开通专属小程序' },
  fields: ['clerkHeadimg', 'clerkName', 'clerkPhone', 'clerkWx', 'name', 'clerkPosition', 'promoterCode'],
  record: invitee => ({
    promoterCode: invitee.promoterCode,
    company: invitee.name,
    userName: invitee.clerkName,
    headimg: invitee.clerkHeadimg,
    wechatCode: invitee.clerkWx,
    position: invitee.clerkPosition,
    phone: invitee.clerkPhone,
  }),
}
