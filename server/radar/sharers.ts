import { cards } from '../cards/cards'
import type { World } from '../core/world'
import { inviterWithCode } from '../people/people'
import { type Visit, visits } from './visits'

/** Who shared what the visitor opened. Nobody leads himself. */
export const sharerOf = (
  world: World,
  { visitorId, record }: Pick<Visit, 'visitorId' | 'record'>,
): string | undefined => {
  const sharer = inviterWithCode(world, record.higherLevelCode)
  return sharer && sharer.id !== visitorId ? sharer.id : undefined
}

/** Whose code the visitor followed, and whose card she opened or came from. */
export const leadersOf = (world: World, { kind, thingId, visitorId, record }: Visit): string[] => {
  const { scene, sceneDT = '' } = record
  const cardId = kind === 'clerk' ? thingId : scene?.startsWith('clerk') ? sceneDT : ''
  const ids = new Set([sharerOf(world, { visitorId, record }), cards(world).get(cardId)?.userId])
  return [...ids].filter((id): id is string => Boolean(id) && id !== visitorId)
}

interface Purchase {
  buyerId: string
  eventCode: string
  /** When the goods were ordered. */
  before: number
}

const visitsBefore = (world: World, { buyerId, eventCode, before }: Purchase): Visit[] =>
  visits(world).filter(
    one =>
      one.kind === 'goods' && one.visitorId === buyerId && one.thingId === eventCode && one.time <= before,
  )

/** Of all who shared goods with a buyer, the one whose link she followed last. */
export const lastSharerOf = (world: World, purchase: Purchase): string | undefined =>
  visitsBefore(world, purchase)
    .map(visit => sharerOf(world, visit))
    .findLast(Boolean)

/** The same of the source of goods. The page of a source reports "0" for the goods. */
export const lastSourceSharerOf = (
  world: World,
  { productCode, ...purchase }: Omit<Purchase, 'eventCode'> & { productCode: string },
): string | undefined =>
  visitsBefore(world, { ...purchase, eventCode: '0' })
    .filter(({ record }) => record.productCode === productCode)
    .map(visit => sharerOf(world, visit))
    .findLast(Boolean)

/** Of the given people, the one whose link or card led a buyer to goods last. */
export const lastLeaderOf = (world: World, purchase: Purchase, ids: string[]): string | undefined =>
  visitsBefore(world, purchase)
    .flatMap(visit => leadersOf(world, visit))
    .findLast(id => ids.includes(id))
