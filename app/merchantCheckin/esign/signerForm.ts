import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignerIdentity,
  type SignIde,
} from '../../core/types/agreement'
import { isPhone } from '../../core/utils/texts'
import { firstProblem } from '../apply/applicant'

export const CREDIT_CODE = 'CRED_ORG_USCC'
export const ID_TYPES = { [CREDIT_CODE]: '统一社会信用代码', CRED_ORG_REGCODE: '工商注册号' }

/** For an enterprise, `name` and `idcard` are its legal representative's. */
export const EMPTY_SIGNER = {
  name: '',
  idcard: '',
  idcardAddr: '',
  phone: '',
  inviteCode: '',
  storeName: '',
  storeAddr: '',
  idType: CREDIT_CODE as string,
  storeIdNumber: '',
  license: '',
  idcard_front: '',
  idcard_back: '',
  bankOpenName: '',
  bankName: '',
  bankCardNumber: '',
  email: '',
}
export type SignerForm = typeof EMPTY_SIGNER

/** The form's field behind each field of the platform's record. */
type FieldMap = { [Sent in keyof SignerIdentity]?: keyof SignerForm }

const PHOTOS: FieldMap = { ideFront: 'idcard_front', ideBack: 'idcard_back' }
const BANK: FieldMap = {
  bankName: 'bankName',
  bankCardNumber: 'bankCardNumber',
  bankOpenName: 'bankOpenName',
  email: 'email',
}
const FIELDS: Record<SignIde, FieldMap> = {
  [PERSON]: { name: 'name', idNumber: 'idcard', mobile: 'phone', ideAddr: 'idcardAddr', ...PHOTOS },
  [ENTERPRISE]: {
    name: 'storeName',
    idType: 'idType',
    idNumber: 'storeIdNumber',
    orgLegalName: 'name',
    orgLegalIdNumber: 'idcard',
    phone: 'phone',
    addr: 'storeAddr',
    license: 'license',
    ...PHOTOS,
  },
}

const pairs = (map: FieldMap) => Object.entries(map) as [keyof SignerIdentity, keyof SignerForm][]

/** The form with everything that the platform knows of the signer. */
export const filledForm = (form: SignerForm, known: SignerIdentity, signIde: SignIde): SignerForm => ({
  ...form,
  ...Object.fromEntries(
    pairs({ ...FIELDS[signIde], ...BANK }).map(([sent, field]) => [field, known[sent] || form[field]]),
  ),
})

export const identityRecord = (
  form: SignerForm,
  agreement: AgreementRecord,
  signIde: SignIde,
): SignerIdentity => {
  const { type: kind, templateId, inviteCode, countyCode } = agreement
  const fields = pairs({ ...FIELDS[signIde], ...(kind === 'region' && BANK) })
  return {
    ...Object.fromEntries(fields.map(([sent, field]) => [sent, form[field]])),
    templateId,
    inviteCode: inviteCode || form.inviteCode,
    ...((kind === 'region' || kind === 'intention') && { countyCode }),
  }
}

/** What is missing first; "" when the form is complete. */
export const checkDataCompletion = (
  form: SignerForm,
  agreement: AgreementRecord,
  signIde: SignIde,
): string => {
  const isPerson = signIde === PERSON
  const needsNoBank = agreement.type !== 'region'
  return firstProblem([
    [isPerson || form.storeName, '请填写企业名称'],
    [isPerson || form.storeAddr, '请填写企业地址'],
    [
      isPerson || form.storeIdNumber,
      form.idType === CREDIT_CODE ? '请填写统一社会信用代码' : '请填写工商注册号',
    ],
    [form.name, isPerson ? '请填写姓名' : '请填写法人姓名'],
    [form.idcard, isPerson ? '请填写身份证号' : '请填写法人证件号'],
    [!isPerson || form.idcardAddr, '请填写身份证住址'],
    [form.phone, '请填写手机号'],
    [isPhone(form.phone, false), '手机号格式错误'],
    [needsNoBank || form.bankOpenName, '请填写开户名'],
    [needsNoBank || form.bankName, '请填写开户行'],
    [needsNoBank || form.bankCardNumber, '请填写银行卡号'],
    [needsNoBank || form.email, '请填写电子邮箱'],
    [form.idcard_back, '请上传反面照(人像面)'],
    [form.idcard_front, '请上传正面照(国徽面)'],
    [isPerson || form.license, '请上传营业执照'],
  ])
}
