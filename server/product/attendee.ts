import type { Attendee } from '../../app/product/calls'
import { oneOf } from '../core/random'
import type { World } from '../core/world'
import type { StoredGoods } from '../goods/store'
import { people } from '../people/people'
import { shares } from '../trade/shares'

/** Who took part in an offer last. Those of the time before the demo world began are made up from its people. */
export const lastAttendee = (world: World, { code, attendNum }: StoredGoods): Attendee | null => {
  if (!attendNum) return null
  const last = shares(world).findLast(share => share.eventCode === code)
  const person = people(world).get(last?.userId ?? '') ?? oneOf([...people(world).values()], code)
  const { nickname, headimg } = person.user
  return { nickname, headimg }
}
