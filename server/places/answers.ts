/*
 * Answers the app's questions about places from the fixed lists of areas and kinds, and remembers
 * for each world where its people are.
 */
import { placeCalls } from '../../app/core/calls/places'
import { answers } from '../core/answers'
import { piece } from '../core/world'
import { unreadOrders } from '../trade/orderCounts'
import { childrenOf, cities, districts, provinces } from './areas'
import { CATEGORIES } from './known'

/** Where people were last seen, by person. */
export const whereabouts = piece(() => new Map<string, { cityId: number; lng: number; lat: number }>())

export const placeEndpoints = answers(placeCalls, {
  cityList: () => cities,
  city: ({ name }) => cities.find(city => city.name === name) ?? null,
  citylistChildren: () => [...provinces, ...cities, ...districts],
  provinceList: ({ code = '' }) => childrenOf(code),

  personalSetLocation({ cityId, lng, lat }, { world, user }) {
    // A new position replaces the person's former one.
    whereabouts(world).set(user.id, { cityId: Number(cityId), lng: Number(lng), lat: Number(lat) })
    return null
  },

  // Ids are places in `CATEGORIES` counted from 1, so a kind inserted before others shifts their
  // ids.
  taskTagAllList: () => CATEGORIES.map((name, i) => ({ id: String(i + 1), name })),
  customerorder_unread_map: (_, { world, user }) => unreadOrders(world, user),
})
