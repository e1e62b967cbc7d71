import { AGENCY_ACCEPTED, AGENCY_WAITING, type AgencyStatus } from '../../app/core/types/agency'
import { DELETED } from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { between } from '../core/random'
import { refuse } from '../core/refusal'
import { table } from '../core/table'
import { piece, type World } from '../core/world'
import { goodsStore, type StoredSource } from '../goods/store'

export interface StoredAgency {
  code: string
  agentCode: string
  /** The brand. */
  storeCode: string
  productCode: string
  status: AgencyStatus
  appliedTime: number
  /** The brand has seen the application; the agent has seen that it was accepted. */
  isSeenByBrand: boolean
  isSeenByAgent: boolean
}

/** Agencies without goods. Behind all goods that an agent sells stands an accepted one too. */
const rows = table(
  ['agentCode', 'source', 'state'] as const,
  `
  M1001 | 茉莉毛尖 窨制七次 100g | accepted
  M1001 | 陈皮普洱 小青柑 12粒   | waiting
  M1003 | 冻干草莓脆 30g         | waiting
  M1003 | 鲜榨橙汁 6瓶装         | waiting
`,
)

export const addAgency = (
  all: Map<string, StoredAgency>,
  agentCode: string,
  { code: productCode, storeCode }: StoredSource,
  appliedTime: number,
): StoredAgency => {
  const code = `A${10_001 + all.size}`
  const unseen = { isSeenByBrand: false, isSeenByAgent: false }
  all.set(code, { code, agentCode, storeCode, productCode, status: AGENCY_WAITING, appliedTime, ...unseen })
  return all.get(code)!
}

/** Every application ever made, by its code. Ended and rejected ones stay. */
export const agencies = piece(world => {
  const all = new Map<string, StoredAgency>()
  const { sources, events } = goodsStore(world)
  for (const { storeCode, productCode, startTime } of events.values()) {
    const source = sources.get(productCode)!
    if (source.storeCode === storeCode) continue
    const seen = { status: AGENCY_ACCEPTED, isSeenByBrand: true, isSeenByAgent: true }
    Object.assign(addAgency(all, storeCode, source, startTime), seen)
  }
  for (const row of rows) {
    const source = [...sources.values()].find(one => one.name === row.source)!
    const agency = addAgency(all, row.agentCode, source, world.now() - between(1, 6, row.source) * DAY)
    if (row.state === 'accepted') agency.status = AGENCY_ACCEPTED
  }
  return all
})

/** For each brand, the agents that apply for its new sources by themselves. */
export const oneClickAgents = piece(() => new Map<string, Set<string>>())

export const oneClickAgentsOf = (world: World, storeCode: string): Set<string> => {
  const all = oneClickAgents(world)
  if (!all.has(storeCode)) all.set(storeCode, new Set())
  return all.get(storeCode)!
}

export const findAgency = (world: World, code = ''): StoredAgency =>
  agencies(world).get(code) ?? refuse('代理记录不存在', 'agency.unknown')

/** Waiting or accepted. */
export const isOpen = ({ status }: StoredAgency): boolean =>
  status === AGENCY_WAITING || status === AGENCY_ACCEPTED

export const openAgenciesOf = (world: World, agentCode: string): StoredAgency[] =>
  [...agencies(world).values()].filter(one => one.agentCode === agentCode && isOpen(one))

export const openAgency = (world: World, agentCode: string, productCode: string): StoredAgency | undefined =>
  openAgenciesOf(world, agentCode).find(one => one.productCode === productCode)

export const agenciesOfSource = (world: World, productCode: string, status: AgencyStatus): StoredAgency[] =>
  [...agencies(world).values()].filter(one => one.productCode === productCode && one.status === status)

/** The agent's goods on the source, but for deleted ones. */
export const goodsOfAgency = (world: World, { agentCode, productCode }: StoredAgency) =>
  [...goodsStore(world).events.values()].filter(
    one => one.storeCode === agentCode && one.productCode === productCode && one.status !== DELETED,
  )

export const isPublished = (world: World, agency: StoredAgency): boolean =>
  agency.status === AGENCY_ACCEPTED && goodsOfAgency(world, agency).length > 0

/** The enterprises that a brand has accepted as agents, also those without goods as yet. */
export const agentCodesOf = (world: World, brandCode: string): string[] => [
  ...new Set(
    [...agencies(world).values()]
      .filter(one => one.storeCode === brandCode && one.status === AGENCY_ACCEPTED)
      .map(one => one.agentCode),
  ),
]
