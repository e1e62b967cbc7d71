/** Applications to join an enterprise's group. */
import { ImGroupType } from '../../app/core/groups/groupRights'
import type { GroupJoinApplication } from '../../app/core/types/groups'
import type { StoredCard } from '../cards/cards'
import type { Control } from '../core/control'
import { recordIn } from '../core/received'
import { Refusal, refuse } from '../core/refusal'
import { everSignedIn } from '../core/sessions'
import { piece, type World } from '../core/world'
import { findEnterprise, findLiving } from '../enterprises/enterprises'
import { pushCounters } from '../goods/pushCounters'
import { deliver } from '../messenger/events'
import { accountOf } from '../people/people'
import { tell } from '../push/tell'
import { contactOf } from './contacts'
import { found } from './founding'
import { admit, enterpriseGroupOf } from './membership'
import {
  findGroup,
  type GroupApplication,
  groupApplications,
  pendingApplications,
  type StoredGroup,
} from './store'

const DECISION_TIME = 60_000

const pendingOf = (world: World, merchantCode: string, userId: string) =>
  pendingApplications(world, merchantCode).find(one => one.userId === userId)

export const showApplication = (
  world: World,
  { id, userId, status }: GroupApplication,
): GroupJoinApplication => {
  const { nickname: name, headimg } = contactOf(world, userId)
  return { id, userId, name, headimg, status }
}

/** Agrees into the group, or without one refuses. */
export const decide = (world: World, applications: GroupApplication[], group?: StoredGroup): void => {
  if (applications.some(({ status }) => status !== 0)) refuse('该申请已处理')
  if (group)
    admit(
      world,
      group,
      applications.map(({ userId }) => userId),
    )
  for (const application of applications) {
    const { userId, merchantCode } = application
    application.status = group ? 1 : 2
    tell(world, userId, group ? 'groupApplyAgree' : 'groupApplyDisagree', { merchantCode })
  }
  pushCounters(world, ...applications.map(({ merchantCode }) => merchantCode))
}

/** Agrees in the owner's place, who founds his group first if he has none. */
const agreeForOwner = (world: World, application: GroupApplication) => {
  const { code, userId, name: groupname, headimg } = findEnterprise(world, application.merchantCode)
  if (!enterpriseGroupOf(world, code))
    found(world, userId, { groupname, headimg, type: ImGroupType.enterprise })
  decide(world, [application], enterpriseGroupOf(world, code))
}

const agreeUnattended = (world: World, application: GroupApplication, owner: string) => {
  if (application.status !== 0 || everSignedIn(world).has(owner)) return
  try {
    agreeForOwner(world, application)
  } catch (error) {
    // The group is full, or the enterprise may have none: the application keeps waiting.
    if (!(error instanceof Refusal)) throw error
  }
}

/** The card is the one with which the applicant introduces himself. */
export const apply = (
  world: World,
  merchantCode: string,
  userId: string,
  card?: StoredCard,
): GroupApplication => {
  const { code, userId: owner } = findLiving(world, merchantCode)
  if (!accountOf(world, userId)) refuse('申请人已注销账户')
  if (enterpriseGroupOf(world, code)?.affiliations.includes(userId)) refuse('你已是该群成员')
  if (pendingOf(world, code, userId)) refuse('已提交申请，请等待群主审核')
  if (card && card.userId !== userId) refuse('请先创建自己的名片，再申请入群')
  const all = groupApplications(world)
  const id = String(all.length + 1)
  const application: GroupApplication = {
    id,
    merchantCode: code,
    clerkId: card?.id ?? '',
    userId,
    status: 0,
    createdTime: world.now(),
  }
  all.push(application)
  pushCounters(world, code)
  world.after(DECISION_TIME, () => agreeUnattended(world, application, owner), 'groupApplication')
  return application
}

/** Requests made at the messaging service that the owner's client has not handed on yet, as "groupId userId". */
const joinRequests = piece(() => new Set<string>())

export const requestToJoin = (world: World, groupId: string | undefined, userId: string): void => {
  const group = findGroup(world, groupId)
  if (group.type !== ImGroupType.enterprise) refuse('该群只能由群主邀请加入')
  if (group.affiliations.includes(userId)) refuse('你已是该群成员')
  joinRequests(world).add(`${groupId} ${userId}`)
  deliver(world, group.owner, 'joinGroupRequestPost', { json: JSON.stringify({ groupId, userId }) })
}

/** The owner's client hands such a request on, and it becomes an application. */
export const takeJoinRequest = (world: World, owner: string, json: string | undefined): void => {
  const { groupId, userId } = recordIn(json)
  const group = findGroup(world, String(groupId))
  if (group.owner !== owner || !joinRequests(world).delete(`${groupId} ${userId}`)) refuse('入群申请不存在')
  apply(world, group.merchantCode ?? '', String(userId))
}

export const groupControls: Record<string, Control> = {
  /** {merchantCode, userId, status?}: files an application; 1 agrees to it and 2 refuses it. Answers its id. */
  groupApplication({ merchantCode, userId, status }, world) {
    contactOf(world, userId)
    const application =
      (status && pendingOf(world, merchantCode, userId)) || apply(world, merchantCode, userId)
    if (status === 1) agreeForOwner(world, application)
    if (status === 2) decide(world, [application])
    return application.id
  },
}
