import { esignCalls } from '../../app/core/calls/esign'
import {
  type AgreementRecord,
  ENTERPRISE,
  PERSON,
  type SignerIdentity,
  type SignIde,
  signStatus,
} from '../../app/core/types/agreement'
import { AUDIT_TIME, objectionTo } from '../checkin/review'
import { answers, type Handler } from '../core/answers'
import type { Context } from '../core/context'
import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { tell } from '../push/tell'

export const PAGE = '/esign/'
const DOCUMENT_TIME = 10_000

export interface Agreement extends AgreementRecord {
  userId: string
  /** Opens the agreement's pages; only its signer is told it. */
  secret: string
  identity?: SignerIdentity
  signedTime?: number
}

export const agreements = piece((world): Agreement[] => {
  const rows: [string, number, Partial<Agreement>?][] = [
    ['平台服务协议', signStatus.new],
    ['区域代理合作协议', signStatus.new, { type: 'region', countyCode: '330106', inviteCode: '888888' }],
    [
      '城市合伙意向书',
      signStatus.refused,
      { type: 'intention', countyCode: '330106', auditMemo: '身份证照片不清晰' },
    ],
    ['货源供应协议', signStatus.auditing],
    ['直播服务协议', signStatus.passed],
    ['品牌入驻合同', signStatus.signed, { flowId: 'flow-A6', signedTime: world.now() - 86_400_000 }],
  ]
  return rows.map(([fileName, status, more], place) => ({
    userId: '2002',
    fileId: `A${place + 1}`,
    templateId: `T${place + 1}`,
    fileName,
    signStatus: status,
    secret: token(),
    ...(status !== signStatus.new && {
      signIde: PERSON,
      identity: { name: '叶知秋', mobile: '13900000002' },
    }),
    ...more,
  }))
})

export const hasDocument = (world: World, { signedTime }: Agreement) =>
  signedTime !== undefined && world.now() >= signedTime + DOCUMENT_TIME

/** The reminder for a user who has something to do about an agreement. */
export const signReminder = (world: World, userId: string) => {
  const settled: number[] = [signStatus.signed, signStatus.auditing]
  const { length } = agreements(world).filter(
    one => one.userId === userId && !settled.includes(one.signStatus),
  )
  return length
    ? { signMust: 1, toBeContinue: 0, tipTime: 60, tipText: `您有${length}份协议待签署，请及时完成签署` }
    : null
}

const show = (agreement: Agreement, { world, pages, origin }: Context): AgreementRecord => {
  const { userId, secret, identity, signedTime, ...record } = agreement
  const { bankName, bankCardNumber, bankOpenName, email } = identity ?? {}
  const address = pages + PAGE + secret
  return {
    ...record,
    bankName,
    bankCardNumber,
    bankOpenName,
    email,
    previewUrl: address,
    signUrl: record.signStatus === signStatus.passed ? `${address}/sign` : undefined,
    fileUrl: hasDocument(world, agreement) ? `${address}/document` : undefined,
    // The client downloads the picture, which a browser allows only from its own address.
    pictureUrl: hasDocument(world, agreement) ? `${origin}${PAGE}${secret}/document.png` : undefined,
  }
}

const own = ({ world, user }: Context, key: 'fileId' | 'templateId', value?: string) => {
  const { id } = user
  return agreements(world).find(one => one.userId === id && one[key] === value) ?? refuse('协议不存在')
}

const decide = (world: World, agreement: Agreement, reason?: string) => {
  if (agreement.signStatus !== signStatus.auditing) return
  agreement.auditMemo = reason || objectionTo(world, Object.values(agreement.identity ?? {}))
  agreement.signStatus = agreement.auditMemo ? signStatus.refused : signStatus.passed
  const { userId, fileName, auditMemo } = agreement
  const outcome = auditMemo ? `未通过审核：${auditMemo}` : '已通过审核，可以签约了'
  tell(world, userId, 'protocolSignReload', { fileName, outcome })
}

const identityAs =
  (signIde: SignIde): Handler<{ fileId: string }, SignerIdentity | null> =>
  ({ fileId }, context) => {
    const agreement = own(context, 'fileId', fileId)
    return agreement.signIde === signIde ? (agreement.identity ?? null) : null
  }

const submitAs =
  (signIde: SignIde, needed: (keyof SignerIdentity)[]): Handler<SignerIdentity, null> =>
  ({ userId, ...identity }, context) => {
    const { world } = context
    const agreement = own(context, 'templateId', identity.templateId)
    if (agreement.signStatus !== signStatus.new && agreement.signStatus !== signStatus.refused)
      refuse('该协议的资料已提交')
    const bank =
      agreement.type === 'region' ? (['bankName', 'bankCardNumber', 'bankOpenName', 'email'] as const) : []
    const fields = [
      'name',
      'idNumber',
      'ideFront',
      'ideBack',
      ...needed,
      ...bank,
    ] as (keyof typeof identity)[]
    if (fields.some(field => !identity[field])) refuse('资料不完整')
    Object.assign(agreement, { identity, signIde, signStatus: signStatus.auditing, auditMemo: '' })
    world.after(AUDIT_TIME, () => agreement.identity === identity && decide(world, agreement), 'signAudit')
    return null
  }

export const esignEndpoints = answers(esignCalls, {
  getAgreementList(_, context) {
    const { id } = context.user
    return agreements(context.world)
      .filter(one => one.userId === id)
      .map(one => show(one, context))
  },
  getAgreementDetail: ({ fileId }, context) => show(own(context, 'fileId', fileId), context),
  getAgreementFileUrl: ({ fileId }, context) => show(own(context, 'fileId', fileId), context).fileUrl ?? '',
  getSignInfoPerson: identityAs(PERSON),
  getSignInfoStore: identityAs(ENTERPRISE),
  personCreatedOrChangeFlow: submitAs(PERSON, ['mobile', 'ideAddr']),
  storeCreatedOrChangeFlow: submitAs(ENTERPRISE, [
    'orgLegalName',
    'orgLegalIdNumber',
    'phone',
    'addr',
    'license',
  ]),
})

export const esignControls: Record<string, Control> = {
  signAudit({ fileId, refuse: reason }, world) {
    decide(world, agreements(world).find(one => one.fileId === fileId) ?? refuse('协议不存在'), reason)
  },
}
