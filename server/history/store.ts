import { DELETED } from '../../app/core/types/source'
import { piece, type World } from '../core/world'
import { goodsStore, type StoredGoods } from '../goods/store'

/** The codes of the goods that each person has opened, newest first. The demo consumer has seen 25. */
export const histories = piece(
  () => new Map([['1001', Array.from({ length: 25 }, (_, place) => `E${10_003 + place * 5}`)]]),
)

export const noteOpened = (world: World, userId: string, eventCode: string): void => {
  const earlier = histories(world).get(userId) ?? []
  histories(world).set(userId, [eventCode, ...earlier.filter(code => code !== eventCode)])
}

/** The goods of these codes that still exist. */
export const existingGoods = (world: World, codes: string[]): StoredGoods[] =>
  codes.flatMap(code => goodsStore(world).events.get(code) ?? []).filter(({ status }) => status !== DELETED)

export const historyOf = (world: World, userId: string): StoredGoods[] =>
  existingGoods(world, histories(world).get(userId) ?? [])
