import { sessions } from '../core/sessions'
import type { World } from '../core/world'
import { demoPeople } from './people'

/** After this time a person whom nobody plays accepts what he was asked. */
export const PATIENCE = 20_000

/** A demo account, or somebody who is signed in: the platform does not answer for him. */
export const isPlayed = (world: World, userId: string): boolean =>
  demoPeople.some(({ id }) => id === userId) ||
  [...sessions(world).values()].some(({ person, expired }) => person.id === userId && !expired)
