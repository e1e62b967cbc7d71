import { startOfDay } from '../../app/core/utils/dates'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise, findLiving, isLiving } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { noteChange } from '../trade/memberLog'
import { joinMembers } from '../trade/members'

const POINTS = 5

/** Who has signed in where, by the beginning of the day. */
const signIns = piece(() => new Set<string>())

const today = (world: World, { id }: Person, storeCode: string) =>
  `${id} ${storeCode} ${startOfDay(world.now())}`

export const maySignIn = (world: World, person: Person, storeCode: string): boolean =>
  isLiving(findEnterprise(world, storeCode)) && !signIns(world).has(today(world, person, storeCode))

/** Earns points with an enterprise, once a day. Answers what to tell the user. */
export const signIn = (world: World, person: Person, storeCode: string): string => {
  findLiving(world, storeCode)
  if (!maySignIn(world, person, storeCode)) return refuse('今天已经签到过了', 'sign.in.repeated')
  signIns(world).add(today(world, person, storeCode))
  joinMembers(world, person.id, storeCode).integral += POINTS
  noteChange(world, { userId: person.id, storeCode, value: 'integral', amount: POINTS, remark: '每日签到' })
  return `签到成功，积分 +${POINTS}`
}
