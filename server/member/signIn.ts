import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import type { Person } from '../people/people'
import { noteChange } from '../trade/memberLog'
import { joinMembers } from '../trade/members'

const POINTS = 5
const SHANGHAI = 8 * 3_600_000

/** Who has signed in where, by day. */
const signIns = piece(() => new Set<string>())

const today = (world: World, { id }: Person, storeCode: string) =>
  `${id} ${storeCode} ${Math.floor((world.now() + SHANGHAI) / 86_400_000)}`

export const maySignIn = (world: World, person: Person, storeCode: string): boolean =>
  !signIns(world).has(today(world, person, storeCode))

/** Earns points with an enterprise, once a day. Answers what to tell the user. */
export const signIn = (world: World, person: Person, storeCode: string): string => {
  findEnterprise(world, storeCode)
  if (!maySignIn(world, person, storeCode)) return refuse('今天已经签到过了', 'sign.in.repeated')
  signIns(world).add(today(world, person, storeCode))
  joinMembers(world, person.id, storeCode).integral += POINTS
  noteChange(world, { userId: person.id, storeCode, value: 'integral', amount: POINTS, remark: '每日签到' })
  return `签到成功，积分 +${POINTS}`
}
