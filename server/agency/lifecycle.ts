import {
  AGENCY_ACCEPTED,
  AGENCY_ENDED,
  AGENCY_WAITING,
  type AgencyDecision,
} from '../../app/core/types/agency'
import { IN_REVIEW, OFF_SHELF, ON_SHELF, TAKEN_DOWN } from '../../app/core/types/source'
import { Refusal, refuse } from '../core/refusal'
import { sessions } from '../core/sessions'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { manages } from '../enterprises/roles'
import { pushCounters } from '../goods/pushCounters'
import { findSource, type StoredSource } from '../goods/store'
import type { MessageOptions } from '../messages/compose'
import { tell } from '../push/tell'
import { requireRoom } from './levels'
import {
  addAgency,
  agencies,
  goodsOfAgency,
  isOpen,
  oneClickAgentsOf,
  openAgenciesOf,
  openAgency,
  type StoredAgency,
} from './store'

const DECISION_TIME = 60_000

/** The brand, or its agent. */
type Side = 'store' | 'agent'

const notify = (
  world: World,
  agency: StoredAgency,
  type: string,
  role: Side,
  words?: Pick<MessageOptions, 'type' | 'title' | 'content'>,
) => {
  const { code: productAgentCode, agentCode, storeCode, productCode } = agency
  const { userId } = findEnterprise(world, role === 'store' ? storeCode : agentCode)
  const { name } = findSource(world, productCode)
  const about = { productAgentCode, agentCode, storeCode, productCode, name }
  tell(world, userId, type, { role, msgType: 'msg.type.productagent', ...about }, words)
}

const pushBothSides = (world: World, changed: StoredAgency[]) =>
  pushCounters(world, ...changed.flatMap(one => [one.agentCode, one.storeCode]))

/** By agent and brand, so that each is told once of what happens together. */
const byPair = (all: StoredAgency[]): StoredAgency[][] => {
  const pairs = new Map<string, StoredAgency[]>()
  for (const one of all) {
    const pair = `${one.agentCode} ${one.storeCode}`
    pairs.set(pair, [...(pairs.get(pair) ?? []), one])
  }
  return [...pairs.values()]
}

/** The sources of some agencies: by name the first, and how many there are. */
const sourcesIn = (world: World, all: StoredAgency[]): string => {
  const name = `「${findSource(world, all[0].productCode).name}」`
  return all.length > 1 ? `${name}等${all.length}个货源` : name
}

const tellDecision = (world: World, decided: StoredAgency[], status: AgencyDecision) => {
  const [first] = decided
  if (status === AGENCY_ACCEPTED) {
    const type = decided.length > 1 ? 'productAgentAcceptedAll' : 'productAgentAccepted'
    return notify(world, first, 'productAgentAccepted', 'agent', { type })
  }
  const content = `品牌方拒绝了您对${sourcesIn(world, decided)}的代理申请`
  notify(world, first, 'productAgentRejectedAll', 'agent', { content })
}

/** Decides all of the applications, or none. */
export const decide = (world: World, applications: StoredAgency[], status: AgencyDecision): void => {
  if (applications.some(one => one.status !== AGENCY_WAITING)) refuse('该申请已处理', 'agency.decided')
  for (const agency of applications) agency.status = status
  for (const decided of byPair(applications)) tellDecision(world, decided, status)
  pushBothSides(world, applications)
}

/** Stands in for a brand of which nobody is signed in. */
const acceptUnattended = (world: World, agency: StoredAgency) => {
  const isAttended = [...sessions(world).values()].some(
    ({ person, expired }) => !expired && manages(world, person, agency.storeCode, 'sources'),
  )
  if (!isAttended && agency.status === AGENCY_WAITING) decide(world, [agency], AGENCY_ACCEPTED)
}

/** A private source is offered to the brand's branches only. */
export const isOfferedTo = (world: World, source: StoredSource, agentCode: string): boolean =>
  source.sourceType === 'agent' &&
  source.status === ON_SHELF &&
  !source.draft &&
  isListed(findEnterprise(world, source.storeCode)) &&
  (!source.hidden || findEnterprise(world, agentCode).mainStoreCode === source.storeCode)

/** Files applications for sources of one brand. */
export const apply = (world: World, agentCode: string, sources: StoredSource[]): StoredAgency[] => {
  if (findEnterprise(world, agentCode).status !== 1) refuse('企业状态异常，无法申请代理', 'merchant.status')
  for (const source of sources) {
    if (source.storeCode === agentCode) refuse('不能代理自己的货源', 'agency.own')
    if (!isOfferedTo(world, source, agentCode)) refuse('该货源未开放代理', 'agency.not.offered')
    if (openAgency(world, agentCode, source.code)) refuse('已申请代理', 'agency.exists')
    requireRoom(world, agentCode, source.storeCode)
  }
  const made = sources.map(source => addAgency(agencies(world), agentCode, source, world.now()))
  for (const agency of made) {
    notify(world, agency, 'newProductAgent', 'store')
    world.after(DECISION_TIME, () => acceptUnattended(world, agency), 'agency')
  }
  pushBothSides(world, made)
  return made
}

/** Files the applications of one-click agents for a source that is newly offered. */
export const applyByOneClick = (world: World, source: StoredSource): void => {
  if (!source.autoAgent) return
  for (const agentCode of oneClickAgentsOf(world, source.storeCode)) {
    try {
      apply(world, agentCode, [source])
    } catch (error) {
      // An agent that could not apply by hand is passed over.
      if (!(error instanceof Refusal)) throw error
    }
  }
}

/** What the other side reads when one side ends what it has with it: `who` is the side that asked. */
const ENDINGS: Record<Side, (who: string, what: string, wasAgent: boolean) => [string, string]> = {
  agent: (who, what, wasAgent) =>
    wasAgent
      ? ['代理商已退出', `${who}不再代理您的${what}`]
      : ['代理申请已撤回', `${who}撤回了对${what}的代理申请`],
  store: (who, what, wasAgent) =>
    wasAgent
      ? ['代理关系已结束', `${who}结束了您对${what}的代理，相关商品已下架`]
      : ['代理申请未通过', `${who}关闭了您对${what}的代理申请`],
}

const tellOfEnd = (world: World, ended: StoredAgency[], wasAgent: boolean, by: Side) => {
  const [first] = ended
  const who = findEnterprise(world, by === 'store' ? first.storeCode : first.agentCode).name
  const [title, content] = ENDINGS[by](who, sourcesIn(world, ended), wasAgent)
  notify(world, first, 'productAgentRejectedAll', by === 'store' ? 'agent' : 'store', { title, content })
}

/**
 * Ends applications and agencies. The agent's goods leave the shelf, and each enterprise on the other side hears of it
 * once.
 */
export const endAgencies = (world: World, ended: StoredAgency[], by: Side): void => {
  for (const own of byPair(ended)) {
    const accepted = own.filter(one => one.status === AGENCY_ACCEPTED)
    tellOfEnd(world, accepted.length ? accepted : own, accepted.length > 0, by)
  }
  for (const agency of ended) {
    agency.status = AGENCY_ENDED
    for (const goods of goodsOfAgency(world, agency)) {
      if (goods.status === IN_REVIEW) goods.status = TAKEN_DOWN
      if (goods.status === ON_SHELF) Object.assign(goods, { status: OFF_SHELF, memo: '代理关系已结束' })
    }
  }
  pushBothSides(world, ended)
}

/** Ends what its agents and applicants have with a source that is no longer offered. */
export const endAgenciesOfSource = (world: World, productCode: string): void =>
  endAgencies(
    world,
    [...agencies(world).values()].filter(one => one.productCode === productCode && isOpen(one)),
    'store',
  )

/** Ends all between an agent and a brand, one-click agency too. */
export const endRelation = (world: World, agentCode: string, storeCode: string, by: Side): void => {
  oneClickAgentsOf(world, storeCode).delete(agentCode)
  endAgencies(
    world,
    openAgenciesOf(world, agentCode).filter(one => one.storeCode === storeCode),
    by,
  )
}
