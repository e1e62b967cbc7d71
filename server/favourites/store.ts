import type { FavouriteKey, FavouriteType } from '../../app/core/calls/favourites'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'

export interface StoredFavourite extends FavouriteKey {
  id: string
  code: string
}

/** What people have collected, newest first, by their ids. */
export const collections = piece(() => ({ last: 0, byUser: new Map<string, StoredFavourite[]>() }))

export const favouritesOf = (world: World, userId: string): StoredFavourite[] =>
  collections(world).byUser.get(userId) ?? []

export const isFavourite = (
  world: World,
  viewer: Person | null,
  type: FavouriteType,
  contentCode: string,
): boolean =>
  Boolean(viewer) &&
  favouritesOf(world, viewer!.id).some(one => one.type === type && one.contentCode === contentCode)

/** Who has collected a thing. */
export const fansOf = (world: World, type: FavouriteType, contentCode: string): string[] =>
  [...collections(world).byUser].flatMap(([userId, all]) =>
    all.some(one => one.type === type && one.contentCode === contentCode) ? userId : [],
  )

export const collect = (world: World, userId: string, key: FavouriteKey): void => {
  const all = collections(world)
  const number = String(++all.last)
  all.byUser.set(userId, [{ ...key, id: number, code: `F${number}` }, ...favouritesOf(world, userId)])
}

/** Takes away those that the test picks. */
export const release = (world: World, userId: string, picks: (one: StoredFavourite) => boolean): void => {
  const left = favouritesOf(world, userId).filter(one => !picks(one))
  collections(world).byUser.set(userId, left)
}
