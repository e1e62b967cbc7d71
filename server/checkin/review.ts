import {
  EDIT_ITEMS,
  type EditItem,
  type EditRequest,
  INSTANT_ITEMS,
  merchantEditCalls,
} from '../../app/core/calls/merchantEdit'
import type { AuditedEnterprise, AuditItem, Enterprise } from '../../app/core/types/enterprise'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { chosenName } from '../core/names'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { auditedEnterprise, ITEMS, papersOf, proposals } from '../enterprises/audit'
import { findEnterprise } from '../enterprises/enterprises'
import { requireOwnEnterprise } from '../enterprises/roles'
import { renewWall } from '../pictureGroups/store'
import { cities } from '../places/areas'
import { findObject, keyOf } from '../storage/store'
import { industryIn, placeIn } from './founding'
import { PAST_DUE } from './membership'
import { tellOwner } from './news'

export const AUDIT_TIME = 20_000
const [REFUSED, MISSING, PASSED, AUDITING] = [-1, 0, 1, 2] as const
const STATUS = { unpaid: -1, inForce: 1, auditing: 2, refused: 4 } as const
/** Items that visitors never see. */
const PRIVATE: AuditItem[] = ['nature', 'docs', 'incharge', 'inchargePhone']

/** The items as the owner's form calls them. */
const NAMES: Record<AuditItem, string> = {
  headimg: '企业头像',
  name: '企业名称',
  shortName: '企业短名称',
  tagCode: '经营行业',
  phone: '联系电话',
  intro: '企业介绍',
  nature: '入驻类型',
  albumBg: '宣传图',
  docs: '营业执照',
  incharge: '负责人姓名',
  inchargePhone: '负责人电话',
  addr: '企业地址',
}

/** Why the platform's auditors refuse a text, a picture or a list of pictures; "" when they do not. */
export const objectionTo = (world: World, value: unknown): string => {
  const texts = [value].flat().filter(one => typeof one === 'string')
  if (texts.some(text => findObject(world, keyOf(text))?.name.includes('模糊')))
    return '照片不清晰，请重新上传'
  return texts.some(text => text.includes('违规')) ? '内容不符合平台规范，请修改' : ''
}

/** What is refused now, and why; "" when nothing is. */
const refusalsOf = (world: World, code: string): string => {
  const record = auditedEnterprise(world, code)
  const docs = record.official ? '邀请函' : record.nature ? NAMES.docs : '个人身份证'
  return ITEMS.filter(item => record[`${item}Audit`] === REFUSED)
    .map(item => `${item === 'docs' ? docs : NAMES[item]}：${record[`${item}Reason`]}`)
    .join('；')
}

/** Ends the audit of all items that wait. `reasons` refuses items whatever they hold. */
const decide = (world: World, code: string, reasons: Partial<Record<AuditItem, string>> = {}) => {
  const enterprise = findEnterprise(world, code)
  if (enterprise.status <= 0) return
  const papers = papersOf(world, code)
  const record = auditedEnterprise(world, code)
  const proposed = proposals(world).get(code) ?? {}
  const areDocsRefused =
    papers.docsAudit === REFUSED || Boolean(reasons.docs || objectionTo(world, proposed.docs?.docs))
  for (const item of ITEMS) {
    if (papers[`${item}Audit`] !== AUDITING && !reasons[item]) continue
    // A person becomes a company only with the licence that proves it.
    if (item === 'nature' && areDocsRefused && !reasons.nature) continue
    const reason = reasons[item] || objectionTo(world, record[item])
    papers[`${item}Audit`] = reason ? REFUSED : PASSED
    papers[`${item}Reason`] = reason
    if (reason) continue
    Object.assign(PRIVATE.includes(item) ? papers : enterprise, proposed[item])
    delete proposed[item]
    if (item === 'albumBg') renewWall(world, enterprise)
  }
  const refused = refusalsOf(world, code)
  const isNew = enterprise.status === STATUS.auditing || enterprise.status === STATUS.refused
  papers.reason = refused
  if (refused) {
    papers.statusAudit = REFUSED
    if (isNew) enterprise.status = STATUS.refused
  } else if (papers.dataStatus !== MISSING) {
    Object.assign(papers, { statusAudit: PASSED, dataStatus: PASSED, merchantTypeAudit: null })
    // Papers may come so late that the paid year is over.
    if (isNew) enterprise.status = world.now() < enterprise.checkInET! ? STATUS.inForce : PAST_DUE
  }
  // Without its papers a new enterprise goes on waiting, whatever else has passed.
  const isVerdict = isNew && (refused || papers.dataStatus !== MISSING)
  const news = isVerdict
    ? { passed: 'merchantCheckIn', refused: 'merchantDisagree' }
    : { passed: 'merchantChangeAuditAgree', refused: 'merchantChangeAuditDisagree' }
  tellOwner(world, enterprise.userId, refused ? news.refused : news.passed, refused || undefined)
}

/** By enterprise, the function that calls off its coming audit. */
const comingAudits = piece(() => new Map<string, () => void>())

const scheduleAudit = (world: World, code: string) => {
  comingAudits(world).get(code)?.()
  comingAudits(world).set(
    code,
    world.after(AUDIT_TIME, () => decide(world, code), 'audit'),
  )
}

/** The check-in is paid. A smart card is in force at once; every other type waits for the audit. */
export const beginAudit = (world: World, enterprise: Enterprise): void => {
  const papers = papersOf(world, enterprise.code)
  if (enterprise.merchantType === '365') {
    enterprise.status = STATUS.inForce
    Object.assign(papers, { statusAudit: PASSED, dataStatus: PASSED })
    return
  }
  enterprise.status = STATUS.auditing
  Object.assign(papers, { statusAudit: AUDITING, merchantTypeAudit: enterprise.merchantType })
  for (const item of ['name', 'shortName', 'tagCode', 'phone', 'incharge', 'inchargePhone', 'addr'] as const)
    papers[`${item}Audit`] = AUDITING
  if (papers.dataStatus !== MISSING) scheduleAudit(world, enterprise.code)
}

/** The fields that one item of a request changes. */
const fieldsOf = (
  world: World,
  item: EditItem,
  sent: Received<EditRequest>,
  own: Enterprise,
): Partial<AuditedEnterprise> => {
  if (item === 'location') return placeIn(sent)
  const value = sent[item] ?? ''
  if (item === 'tagCode') return { tagCode: value, tagName: industryIn(value, own.merchantType).name }
  if (item === 'nature') {
    if (value === '0' && own.merchantType !== 'merchant') refuse('该企业类型不支持个人入驻')
    return { nature: value === '0' ? 0 : 1 }
  }
  if (item === 'albumBg' || item === 'docs') {
    const list = listIn(value)?.filter(Boolean)
    return { [item]: list?.length ? list : refuse('请上传图片') }
  }
  if (!value.trim() && item !== 'shortName' && item !== 'intro') refuse('资料不能为空')
  if (item === 'name' || item === 'shortName')
    return { [item]: chosenName(world, own.userId, value, own[item]) }
  return { [item]: value }
}

const submit = (sent: Received<EditRequest>, context: Context) => {
  const { world, user } = context
  const own = requireOwnEnterprise(world, user)
  const items = (sent.items ?? '')
    .split(',')
    .map(key => EDIT_ITEMS.find(one => one === key) ?? refuse('不支持修改该资料'))
  const changes = items.map(
    item => [item === 'location' ? 'addr' : item, fieldsOf(world, item, sent, own)] as const,
  )
  const papers = papersOf(world, own.code)
  proposals(world).set(own.code, { ...proposals(world).get(own.code), ...Object.fromEntries(changes) })
  for (const [item] of changes) papers[`${item}Audit`] = AUDITING
  papers.statusAudit = AUDITING
  papers.reason = refusalsOf(world, own.code)
  if (papers.dataStatus === MISSING && items.includes('docs')) papers.dataStatus = AUDITING
  if (own.status === STATUS.refused) own.status = STATUS.auditing
  if (own.status !== STATUS.unpaid) scheduleAudit(world, own.code)
  context.message = '提交成功，请等待审核'
  return null
}

export const merchantEditEndpoints = answers(merchantEditCalls, {
  bizMerchantEditData: submit,

  bizMerchantEditItem({ item = '', value = '' }, context) {
    const instant = INSTANT_ITEMS.find(one => one === item)
    if (!instant) return submit({ [item]: value, items: item }, context)
    requireOwnEnterprise(context.world, context.user)[instant] = value
    return null
  },

  bizMerchantEditItemEditAddress({ cityId, ...place }, context) {
    const { world, user } = context
    const { code } = requireOwnEnterprise(world, user)
    const merchantCityId = cityId || auditedEnterprise(world, code).merchantCityId
    const { id } = cities.find(city => String(city.id) === merchantCityId) ?? refuse('请选择定位城市')
    submit({ ...place, items: 'location' }, context)
    Object.assign(proposals(world).get(code)!.addr!, {
      merchantCityId,
      provinceId: String(id - (id % 10_000)),
    })
    return null
  },
})

export const auditControls: Record<string, Control> = {
  audit({ merchantCode, refuse: reasons }, world) {
    comingAudits(world).get(merchantCode)?.()
    decide(world, merchantCode, reasons)
  },
}
