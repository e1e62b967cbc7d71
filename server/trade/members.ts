import type { MemberBalance } from '../../app/core/types/member'
import { piece, type World } from '../core/world'
import { noteChange } from './memberLog'

/** What a person has as a member of one enterprise. */
export interface Membership extends MemberBalance {
  userId: string
  storeCode: string
  growthValue: number
  integral: number
}

/** 许知远 has ¥50 left with 青禾鲜果. */
export const memberships = piece<Membership[]>(() => [
  { userId: '1008', storeCode: 'M1001', total: 20_000, balance: 5000, growthValue: 380, integral: 126 },
])

export const membershipOf = (world: World, userId: string, storeCode: string): Membership | undefined =>
  memberships(world).find(one => one.userId === userId && one.storeCode === storeCode)

/** The membership, which begins with the first charge or sign-in. */
export const joinMembers = (world: World, userId: string, storeCode: string): Membership => {
  const found = membershipOf(world, userId, storeCode)
  if (found) return found
  const joined = { userId, storeCode, total: 0, balance: 0, growthValue: 0, integral: 0 }
  memberships(world).push(joined)
  return joined
}

/** Adds a paid charge, and what a coupon adds to it, to a member's balance. */
export const chargeBalance = (
  world: World,
  userId: string,
  storeCode: string,
  amount: number,
  couponName?: string,
): void => {
  const member = joinMembers(world, userId, storeCode)
  member.total += amount
  member.balance += amount
  noteChange(world, { userId, storeCode, value: 'balance', amount, remark: '预充值', couponName })
}

/** Whether an enterprise has members at all. */
export const isVipStore = (world: World, storeCode: string): boolean =>
  memberships(world).some(one => one.storeCode === storeCode)
