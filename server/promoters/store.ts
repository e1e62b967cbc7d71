import { DAY } from '../../app/core/utils/dates'
import { type AgentPartnerStatus, agentStatus } from '../../app/promoter/types'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { promoterTable } from './table'

/** Somebody who is a promoter, has been one, or has applied. */
export interface Promoter {
  userId: string
  isInForce: boolean
  /** Given at the first approval, and kept for good. */
  code?: string
  /** The promoter above him. */
  ownerId?: string
  /** Who invited him on the owner's behalf. */
  fromId?: string
  /** The name that he typed into his application. */
  name?: string
  /** An application to become a promoter that waits for its review. */
  application?: Pick<Promoter, 'ownerId' | 'fromId' | 'name'>
  agentApplication?: Pick<AgentPartnerStatus, 'status' | 'description' | 'idCardFront' | 'idCardBack'>
  agentSince?: number
  isStar?: boolean
  /** May invite people into the teams of others. */
  relationAble?: boolean
}

export const codeFor = (userId: string): string => `66${userId}`

const demoPromoter = (world: World, { id, under, role }: (typeof promoterTable)[number]): Promoter => {
  const one = { userId: id, isInForce: role !== 'former', code: codeFor(id), ownerId: under || undefined }
  const agent = { agentSince: world.now() - 300 * DAY, agentApplication: { status: agentStatus.approved } }
  if (role === 'star') return { ...one, ...agent, code: '888888', isStar: true, relationAble: true }
  if (role === 'agent') return { ...one, ...agent }
  if (role !== 'refused') return one
  return { ...one, agentApplication: { status: agentStatus.refused, description: '身份证照片不清晰' } }
}

/** By user id. */
export const promoters = piece(world => new Map(promoterTable.map(row => [row.id, demoPromoter(world, row)])))

export const promoterWithCode = (world: World, code?: string): Promoter | undefined =>
  code ? [...promoters(world).values()].find(one => one.code === code) : undefined

/** The promoter in force whom an invite code names. */
export const promoterOf = (world: World, code?: string): Promoter => {
  const found = promoterWithCode(world, code)
  return found?.isInForce ? found : refuse('邀请码不存在，请填写邀请人的推广号', 'promoter.unknown')
}

/** Ends somebody's role. His code, his people and his money are kept for the day he returns. */
export const endRole = (one: Promoter): void => {
  one.isInForce = one.isStar = one.relationAble = false
  one.application = one.agentApplication = one.agentSince = undefined
}

/** What the user's record says of the programme: `promoter` is 1 in force, 2 under review, else 0. */
export const promoterFields = (world: World, userId: string): { promoter: number; promoterCode?: string } => {
  const own = promoters(world).get(userId)
  if (own?.isInForce) return { promoter: 1, promoterCode: own.code }
  return { promoter: own?.application ? 2 : 0 }
}

/** The ids of everybody above a person, the nearest first. */
export const ownersOf = (world: World, userId: string): string[] => {
  const ownerId = promoters(world).get(userId)?.ownerId
  return ownerId ? [ownerId, ...ownersOf(world, ownerId)] : []
}

/** How many levels a person stands below another: 0 for the same one, -1 when he is not below him. */
export const levelBelow = (world: World, userId: string, ownerId: string): number =>
  [userId, ...ownersOf(world, userId)].indexOf(ownerId)

/** The promoters in force down to so many levels below a person. */
export const teamOf = (world: World, ownerId: string, levels: number): Promoter[] =>
  [...promoters(world).values()].filter(
    one => one.isInForce && ownersOf(world, one.userId).slice(0, levels).includes(ownerId),
  )
