import type { EditItem, EditRequest } from '../../core/calls/merchantEdit'
import { auditStatusFail, getCheckinTypeStr, isMerchantNature } from '../../core/checkinConstants'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import { type Check, type FormPlace, firstProblem, inchargeChecks, phoneChecks } from '../apply/applicant'

/** The enterprise's data as the material forms hold it. */
export const materialsOf = (record: AuditedEnterprise | null) => {
  const docs = record?.docs ?? []
  const nature = isMerchantNature(record)
  return {
    headimg: record?.headimg ?? '',
    name: record?.name ?? '',
    shortName: record?.shortName ?? '',
    tagCode: record?.tagCode ?? '',
    tagName: record?.tagName ?? '',
    /** The first of the enterprise's numbers. */
    phone: record?.phone?.split(',')[0] ?? '',
    intro: record?.intro ?? '',
    nature,
    /** Why the user changes the nature. It may be empty. */
    reason: '',
    albumBg: record?.albumBg ?? [],
    docs: nature ? docs : [],
    idcard_front: nature ? '' : (docs[0] ?? ''),
    idcard_back: nature ? '' : (docs[1] ?? ''),
    /** Pictures that a person has beside the two sides of his card. No form shows them. */
    otherPapers: nature ? [] : docs.slice(2),
    incharge: record?.incharge ?? '',
    inchargePhone: record?.inchargePhone ?? '',
    isCommitted: true,
    isAgreed: true,
  }
}
export type Materials = ReturnType<typeof materialsOf>

export const docsOf = (form: Materials): string[] =>
  (form.nature ? form.docs : [form.idcard_front, form.idcard_back, ...form.otherPapers]).filter(Boolean)

/**
 * The changed pictures of an identity card, whose first two are its sides: a new picture takes the place of one
 * that is gone. An empty place holds "".
 */
export const inPlace = (pictures: string[], former: string[]): string[] => {
  const added = pictures.filter(one => !former.includes(one))
  const places = former.map(one => (pictures.includes(one) ? one : (added.shift() ?? '')))
  return [...places, ...added]
}

export const docsTitle = (checkinType: string, nature: number): string => {
  if (checkinType === 'official') return '邀请函'
  return nature ? '营业执照备案' : '个人身份证'
}

/** The papers that a check-in of this type needs for its audit. */
export const neededPapers = (checkinType = 'merchant'): string => {
  if (checkinType === 'official') return '邀请函'
  return checkinType === 'merchant' ? '营业执照，个人入驻为身份证正反面' : '营业执照'
}

const paperChecks = (checkinType: string, form: Materials): Check[] => {
  const papers: Check[] = form.nature
    ? [[form.docs.length, checkinType === 'official' ? '请上传邀请函' : '请上传营业执照']]
    : [
        [form.idcard_front, '请上传身份证正面照'],
        [form.idcard_back, '请上传身份证反面照'],
        [form.isCommitted, '请勾选合法经营承诺书'],
      ]
  return [...papers, [form.isAgreed, '请勾选企业入驻协议']]
}

/** What is missing in the materials of a check-in; "" when nothing is. */
export const materialsProblem = (checkinType: string, form: Materials): string =>
  firstProblem([
    [form.headimg, '请上传头像'],
    [form.albumBg.length, '请上传宣传图'],
    ...paperChecks(checkinType, form),
  ])

/** What is missing in the whole data of an enterprise; "" when nothing is. */
export const editProblem = (checkinType: string, form: Materials, place: FormPlace): string =>
  firstProblem([
    [form.headimg, '请上传头像'],
    [form.name, '请填写名称'],
    [form.tagCode, '请选择行业'],
    ...phoneChecks(form.phone),
    [(place.lat || place.lng) && place.addr, '请定位地址'],
    [form.albumBg.length, '请上传宣传图'],
    ...inchargeChecks(form),
    ...paperChecks(checkinType, form),
  ])

/** The request that hands in what has changed. It names the first refused item that has not. */
export const editRequest = (
  record: AuditedEnterprise,
  form: Materials,
  { lat, lng, addr }: FormPlace,
): EditRequest => {
  const { merchantName: word } = getCheckinTypeStr(record.merchantType)
  const [firstPhone, ...otherPhones] = (record.phone ?? '').split(',')
  const plain = (
    item: 'headimg' | 'name' | 'shortName' | 'tagCode' | 'intro' | 'incharge' | 'inchargePhone',
  ) => form[item] !== (record[item] ?? '') && { [item]: form[item] }
  const differs = (list: string[], former?: string[]) => JSON.stringify(list) !== JSON.stringify(former ?? [])
  const isNewNature = form.nature !== Number(record.nature)
  const isMoved =
    Number(lat) !== Number(record.lat) || Number(lng) !== Number(record.lng) || addr !== record.addr
  const rows: [EditItem, name: string, values: object | false][] = [
    ['headimg', `${word}头像`, plain('headimg')],
    ['name', `${word}名称`, plain('name')],
    ['shortName', `${word}短名称`, plain('shortName')],
    ['tagCode', `${word}行业`, plain('tagCode')],
    [
      'phone',
      '联系电话',
      form.phone !== firstPhone && { phone: [...new Set([form.phone, ...otherPhones])].join() },
    ],
    ['intro', '简介', plain('intro')],
    ['nature', '入驻类型', isNewNature && { nature: form.nature, reason: form.reason || undefined }],
    [
      'albumBg',
      `${word}宣传图`,
      differs(form.albumBg, record.albumBg) && { albumBg: JSON.stringify(form.albumBg) },
    ],
    [
      'docs',
      docsTitle(record.merchantType, form.nature),
      (isNewNature || differs(docsOf(form), record.docs)) && { docs: JSON.stringify(docsOf(form)) },
    ],
    ['incharge', '负责人姓名', plain('incharge')],
    ['inchargePhone', '负责人电话', plain('inchargePhone')],
    ['location', '企业地址', isMoved && { lat, lng, addr }],
  ]
  const changed = rows.filter(([, , values]) => values)
  const refused = rows.find(
    ([item, , values]) =>
      !values && record[`${item === 'location' ? 'addr' : item}Audit`] === auditStatusFail,
  )
  const items = changed.map(([item]) => item).join()
  return Object.assign(
    { items, item: items, auditFailItemName: refused?.[1] ?? '' },
    ...changed.map(([, , values]) => values),
  )
}
