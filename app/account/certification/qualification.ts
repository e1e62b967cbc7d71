import { LONG } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { dayText } from '../../core/utils/dates'
import { isRealPhone } from '../../core/utils/texts'
import { type Identity, isIdNumber, photoPair } from './identity'
import { creditCode, type LicencePictures, licencePictures } from './licence'
import type { Check } from './passes'

/** The form of a qualification (资质认证): licence, bank card and letter of authorisation. `Identity` has the operator. */
export interface Qualification extends LicencePictures {
  creditCode: string
  /** Name and identity number of the person to whom the bank card belongs. */
  holder: string
  holderNumber: string
  bankCard: string
  phone: string
  /** Day of the authorisation, YYYY-MM-DD. */
  date: string
}

export const qualificationOf = (record?: CertRecord | null): Qualification => {
  const { name = '', idCard = '', bankCard = '', phone = '' } = record?.bankCardData ?? {}
  return {
    ...licencePictures(record),
    creditCode: creditCode(record),
    holder: name,
    holderNumber: idCard,
    bankCard,
    phone,
    date: dayText(record?.authorizationDate),
  }
}

/** The identity card of the legal person or operator. */
export const operatorOf = (record?: CertRecord | null): Identity => {
  const photos = photoPair(record?.corpIdCardPic)
  return {
    ...photos,
    name: record?.corpName ?? '',
    number: record?.corpIdCard ?? '',
    start: dayText(record?.corpValidST),
    end: dayText(record?.corpValidET),
    isRead: Boolean(photos.front),
  }
}

/** All that a submission sends, as a text to compare. The validity is left out: it follows from the photo. */
const comparable = (form: Qualification, { front, back, name, number }: Identity) =>
  JSON.stringify([
    form.license,
    form.authorization,
    form.creditCode,
    form.holder,
    form.holderNumber,
    form.bankCard,
    form.phone,
    form.date,
    front,
    back,
    name,
    number,
  ])

export const isQualificationChanged = (
  form: Qualification,
  operator: Identity,
  record?: CertRecord | null,
): boolean => comparable(form, operator) !== comparable(qualificationOf(record), operatorOf(record))

export const qualificationChecks = (
  form: Qualification,
  operator: Identity,
  record?: CertRecord | null,
): Check[] => [
  [form.license, '请上传营业执照'],
  [form.creditCode, '请输入统一信用代码'],
  [operator.name, '请输入法人身份证姓名'],
  [operator.number, '请输入法人身份证号码'],
  [isIdNumber(operator.number), '法人身份证号码格式不合法'],
  [operator.front, '请上传身份证国徽面'],
  [operator.back, '请上传身份证人像面'],
  [form.holder, '请输入持卡人姓名'],
  [/\d/.test(form.bankCard), '请输入银行卡卡号', LONG],
  [form.holderNumber, '请输入身份证号', LONG],
  [isIdNumber(form.holderNumber), '身份证号码格式不合法'],
  [form.phone, '请输入手机号码', LONG],
  [isRealPhone(form.phone), '请输入正确手机号码！'],
  [form.authorization, '请上传授权委托书'],
  [form.date, '请选择授权日期'],
  [isQualificationChanged(form, operator, record), '你当前没有任何修改'],
]

/** The qualification as `certSave` takes it. */
export const qualificationItem = (form: Qualification, operator: Identity): string =>
  JSON.stringify({
    corpName: operator.name,
    corpIdCard: operator.number.toUpperCase(),
    corpIdCardPic: JSON.stringify([operator.front, operator.back]),
    corpValidST: operator.start || null,
    corpValidET: operator.end || null,
    authorizationDate: form.date || null,
    url: form.creditCode,
    urls: [form.license, form.authorization],
    name: form.holder,
    idCard: form.holderNumber.toUpperCase(),
    bankCard: form.bankCard,
    phone: form.phone,
  })
