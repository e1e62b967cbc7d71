import { CLERK_TYPE, isAuthority } from '../../app/core/cards/templates'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../app/core/types/card'
import { APPLIED_FIELDS, applyCalls, applyCheck } from '../../app/team/recruit/calls'
import { applyForCard, IN_REVIEW, waitingApplications } from '../applications/cardApplications'
import { addOwnerCard, livingCards, type StoredCard, VALID } from '../cards/cards'
import { roleIn } from '../cards/staff'
import { skinsOf } from '../cards/styles'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { chosenName } from '../core/names'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { showEnterprise } from '../enterprises/show'
import { isRecruiting } from './advertEndpoints'

const standingOf = (world: World, merchantCode: string, userId: string) => {
  const own = livingCards(world).filter(card => card.merchantCode === merchantCode && card.userId === userId)
  if (own.some(card => card.status === VALID)) return applyCheck.partner
  const isWaiting =
    own.some(card => card.status === IN_REVIEW) ||
    waitingApplications(world, merchantCode).some(one => one.userId === userId)
  return isWaiting ? applyCheck.pending : applyCheck.free
}

interface Application {
  userId: string
  merchantCode: string
  /** Only "1" asks for a business partner's card. */
  role?: string
  inviterId?: string
  written?: Partial<StoredCard>
}

/** Files an application. Only a shared partner stands under his inviter, and only under a business partner. */
export const applyAsPartner = (
  world: World,
  { userId, merchantCode, inviterId, ...wanted }: Application,
): void => {
  if (!isRecruiting(findEnterprise(world, merchantCode))) refuse('该企业暂不接受申请')
  if (standingOf(world, merchantCode, userId) === applyCheck.pending)
    refuse('申请正在审核中', 'application.exists')
  const role = wanted.role === '1' ? BUSINESS_PARTNER : SHARED_PARTNER
  const hasLeader = role === SHARED_PARTNER && roleIn(world, merchantCode, inviterId) === BUSINESS_PARTNER
  applyForCard(world, userId, merchantCode, {
    ...wanted.written,
    role,
    ...(hasLeader && { parentUserId: inviterId }),
  })
}

export const applyEndpoints = answers(applyCalls, {
  clerk_apply_check: ({ merchantCode = '' }, { world, user }) => standingOf(world, merchantCode, user.id),

  clerk_apply(fields, { world, user }) {
    const { code: merchantCode, userId: ownerId, merchantType } = findEnterprise(world, fields.merchantCode)
    const name = chosenName(world, user.id, fields.name?.trim() ? fields.name : refuse('请填写名称'))
    if (standingOf(world, merchantCode, user.id) === applyCheck.partner)
      refuse('您已是该企业的合伙人', 'application.member')
    // He has chosen a template by its skin. If the enterprise may not use it, he gets another one.
    const template = CLERK_TYPE.find(
      id => fields.clerkskinUrl?.endsWith(skinsOf(id).clerkskinUrl) && !isAuthority(id, merchantType),
    )
    const written = {
      ...Object.fromEntries(APPLIED_FIELDS.filter(name => fields[name]).map(name => [name, fields[name]])),
      name,
      ...(template && skinsOf(template)),
    }
    if (ownerId === user.id) addOwnerCard(world, merchantCode, user.user, written)
    else
      applyAsPartner(world, {
        userId: user.id,
        merchantCode,
        role: fields.role,
        inviterId: fields.parentUserId,
        written,
      })
    return null
  },

  clerk_apply_merchant_list(query, { world, visitor }) {
    const found = [...enterprises(world).values()].filter(
      one => isRecruiting(one) && says(query.filter, one.name, one.shortName),
    )
    return pageOf(found, query, one => showEnterprise(world, one, visitor))
  },
})
