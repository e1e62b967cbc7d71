/** Names that people choose, and that others read. */
import { APP_SHORT_NAME } from '../../app/core/appConstants'
import { oneLine } from '../../app/core/utils/texts'
import { branchesOf, enterpriseOwnedBy, enterprises, hasCheckedName } from '../enterprises/enterprises'
import { people } from '../people/people'
import { refuse } from './refusal'
import type { World } from './world'

/** What a reader compares: blanks and signs in between, capitals and full-width letters make no other name. */
const lettersOf = (name = ''): string =>
  name
    .normalize('NFKC')
    .replace(/[^\p{L}\p{N}]/gu, '')
    .toLowerCase()

const holdsPlatform = (name: string) => lettersOf(name).includes(APP_SHORT_NAME)

/** What a person, his enterprise, and its main store or branches are called already. */
const ownNames = (world: World, userId = '') => {
  const own = enterpriseOwnedBy(world, userId)
  const chain = own
    ? [own, enterprises(world).get(own.mainStoreCode ?? ''), ...branchesOf(world, own.code)]
    : []
  return [people(world).get(userId)?.user.nickname, ...chain.flatMap(one => [one?.name, one?.shortName])]
    .map(lettersOf)
    .filter(Boolean)
}

/**
 * Whether a reader would take the name for one of the platform's own. Somebody whose own name, or whose enterprise's,
 * holds the platform's may shorten that name or add to it.
 */
const passesForPlatform = (world: World, name: string, userId?: string): boolean => {
  const letters = lettersOf(name)
  const own = ownNames(world, userId).filter(holdsPlatform)
  const isPart = letters !== APP_SHORT_NAME && own.some(one => one.includes(letters))
  return !isPart && holdsPlatform(own.reduce((rest, one) => rest.replaceAll(one, ' '), letters))
}

/** Whether a reader would take the name for that of somebody else's enterprise. */
const passesForEnterprise = (world: World, name: string, userId?: string): boolean => {
  const letters = lettersOf(name)
  // A name of signs alone, such as an emoji, has no letters to compare.
  if (!letters) return false
  const known = [...enterprises(world).values()].filter(hasCheckedName)
  return (
    !ownNames(world, userId).includes(letters) &&
    known.some(one => [one.name, one.shortName].some(taken => taken && lettersOf(taken) === letters))
  )
}

export const passesForOther = (world: World, name: string): boolean =>
  passesForPlatform(world, name) || passesForEnterprise(world, name)

/**
 * Answers in one line what a person calls a thing of his. `former` is its present title: forms send that again, and it
 * may stay as it is.
 */
export const chosenTitle = (
  world: World,
  userId: string | undefined,
  title: string,
  former?: string,
): string => {
  if (title === former) return title
  return passesForPlatform(world, title, userId) ? refuse(`名称不能包含“${APP_SHORT_NAME}”`) : oneLine(title)
}

/** The same for a name under which a person, his enterprise or his group speaks. */
export const chosenName: typeof chosenTitle = (world, userId, name, former) => {
  if (name !== former && passesForEnterprise(world, name, userId)) refuse('该名称属于其他企业，请换一个')
  return chosenTitle(world, userId, name, former)
}
