import { applicationCalls } from '../../app/promoter/calls'
import { type AgentPartnerStatus, agentStatus } from '../../app/promoter/types'
import { answers } from '../core/answers'
import { chosenName } from '../core/names'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { people } from '../people/people'
import { tell } from '../push/tell'
import { checkinsOfYear, MIN_YEAR_COUNT } from './annualFees'
import { codeFor, levelBelow, type Promoter, promoterFields, promoterOf, promoters } from './store'

const REVIEW_TIME = 20_000

const isUpgradeAble = (world: World, one?: Promoter) =>
  Boolean(one?.isInForce && !one.agentSince && checkinsOfYear(world, one.userId) >= MIN_YEAR_COUNT)

const statusOf = (world: World, userId: string): AgentPartnerStatus => {
  const own = promoters(world).get(userId)
  return {
    status: agentStatus.none,
    ...own?.agentApplication,
    upgradeAble: isUpgradeAble(world, own),
    minYearCount: MIN_YEAR_COUNT,
    promoter: promoterFields(world, userId).promoter,
  }
}

export const reviewPromoter = (world: World, one: Promoter, isFit: boolean, reason?: string): void => {
  const { userId, application } = one
  // Two returning promoters may have applied under each other's people: the later one must not close a circle.
  const pass = isFit && levelBelow(world, application!.ownerId!, userId) < 0
  one.application = undefined
  if (pass) Object.assign(one, application, { isInForce: true, code: one.code ?? codeFor(userId) })
  const owner = people(world).get(one.ownerId ?? '')?.user.nickname
  const content = pass ? `恭喜您成为推广员，已加入${owner}的团队` : reason
  tell(world, userId, pass ? 'promoterAgree' : 'promoterDisagree', {}, { content })
}

export const reviewAgent = (world: World, one: Promoter, pass: boolean, reason?: string): void => {
  const outcome = pass
    ? { status: agentStatus.approved }
    : { status: agentStatus.refused, description: reason }
  one.agentApplication = { ...one.agentApplication, ...outcome }
  if (pass) one.agentSince = world.now()
  const content = pass ? `您现在是临时代理，一年内再邀请${MIN_YEAR_COUNT}家企业入驻即为正式代理` : undefined
  tell(world, one.userId, pass ? 'partnerAgree' : 'partnerDisagree', { reason }, { content })
}

export const applicationEndpoints = answers(applicationCalls, {
  biz_promoter_relation_add({ ownerCode, fromId = '', name }, { world, user }) {
    const all = promoters(world)
    const own: Promoter = all.get(user.id) ?? { userId: user.id, isInForce: false }
    if (own.code && own.code === ownerCode) refuse('不能填写自己的邀请码', 'promoter.own')
    if (own.isInForce) refuse('您已经是推广员', 'promoter.exists')
    if (own.application) refuse('您的申请正在审核中，请勿重复提交', 'promoter.applied')
    const ownerId = promoterOf(world, ownerCode).userId
    if (levelBelow(world, ownerId, user.id) > 0) refuse('不能填写自己下级的邀请码', 'promoter.lower')

    const application = {
      ownerId,
      name: name && chosenName(world, user.id, name.trim()),
      fromId: all.get(fromId)?.relationAble ? fromId : undefined,
    }
    own.application = application
    all.set(user.id, own)
    world.after(
      REVIEW_TIME,
      () => own.application === application && reviewPromoter(world, own, true),
      'promoter',
    )
    return null
  },

  biz_user_agent_partner_mine_status: (_, { world, user }) => statusOf(world, user.id),

  biz_user_agent_partner_apply({ idCardFront, idCardBack }, { world, user }) {
    const own = promoters(world).get(user.id)
    if (!own || !isUpgradeAble(world, own)) return refuse('您还不满足升级为个人代理的条件', 'partner.unable')
    if (own.agentApplication?.status === agentStatus.underReview) refuse('您的申请正在审核中，请勿重复提交')
    if (!idCardFront || !idCardBack) refuse('请上传身份证正反面照片')
    const application = { status: agentStatus.underReview, idCardFront, idCardBack }
    own.agentApplication = application
    world.after(
      REVIEW_TIME,
      () => own.agentApplication === application && reviewAgent(world, own, true),
      'promoter',
    )
    return statusOf(world, user.id)
  },
})
