import type { FavouriteType } from '../../app/core/calls/favourites'
import { words } from '../core/table'
import { collect, collections } from './store'

const [CONSUMER, PARTNER] = ['1001', '1002']

/** Oldest first. E8805 is real estate, E10014 has ended, M1022 has expired. */
const COLLECTED = words(`
  E10092 M5009 505 E10076 M5035 E10056 507 M5001 E10108 E10036
  M1016 503 E10100 M1022 E10014 502 E10088 M1009 E8805 E10048
`)

const typeOf = (code: string): FavouriteType =>
  code.startsWith('E') ? 'event' : code.startsWith('M') ? 'company' : 'news'

collections.alsoSeed((_, world) => {
  for (const contentCode of COLLECTED) collect(world, CONSUMER, { type: typeOf(contentCode), contentCode })
  collect(world, PARTNER, { type: 'company', contentCode: 'M1002' })
})
