import type { MemberBalance } from '../../app/core/types/member'
import type { BatchOrder } from '../../app/core/types/order'
import { isRefunded } from '../../app/core/utils/orderLines'
import { servicesInForce, VIP_SYSTEM } from '../checkin/membership'
import { piece, type World } from '../core/world'
import { noteChange } from './memberLog'

/** What a person has as a member of one enterprise. */
export interface Membership extends MemberBalance {
  userId: string
  storeCode: string
  /** Fen of the balance that coupons have added. They are spent last, at the shop's cost, and never paid out. */
  gift: number
  growthValue: number
  integral: number
}

/** 许知远 has ¥50 left with 青禾鲜果. */
export const memberships = piece<Membership[]>(() => [
  {
    userId: '1008',
    storeCode: 'M1001',
    total: 20_000,
    balance: 5000,
    gift: 0,
    growthValue: 380,
    integral: 126,
  },
])

export const membershipOf = (world: World, userId: string, storeCode: string): Membership | undefined =>
  memberships(world).find(one => one.userId === userId && one.storeCode === storeCode)

/** The membership, which begins with the first charge or sign-in. */
export const joinMembers = (world: World, userId: string, storeCode: string): Membership => {
  const found = membershipOf(world, userId, storeCode)
  if (found) return found
  const joined = { userId, storeCode, total: 0, balance: 0, gift: 0, growthValue: 0, integral: 0 }
  memberships(world).push(joined)
  return joined
}

/** Adds a paid charge, and what a coupon adds to it, to a member's balance. */
export const chargeBalance = (
  world: World,
  userId: string,
  storeCode: string,
  paid: number,
  coupon?: { gift: number; name: string },
): void => {
  const member = joinMembers(world, userId, storeCode)
  const { gift = 0, name: couponName } = coupon ?? {}
  const amount = paid + gift
  member.total += amount
  member.balance += amount
  member.gift += gift
  noteChange(world, { userId, storeCode, value: 'balance', amount, remark: '预充值', couponName })
}

/** Empties a member's balance, and answers what he has paid of it. */
export const takeBalance = (world: World, member: Membership, remark: string): number => {
  const { userId, storeCode, balance, gift } = member
  const change = { userId, storeCode, value: 'balance' } as const
  member.balance = member.gift = 0
  noteChange(world, { ...change, amount: -gift, remark: '赠送金额失效' })
  noteChange(world, { ...change, amount: gift - balance, remark })
  return balance - gift
}

/** Whether an enterprise has the member system: it has members, or has bought it. */
export const isVipStore = (world: World, storeCode: string): boolean =>
  memberships(world).some(one => one.storeCode === storeCode) ||
  servicesInForce(world, storeCode).includes(VIP_SYSTEM)

/** A member earns a point and a unit of growth for each whole yuan of a completed order that was not refunded. */
export const rewardOrder = (world: World, { user, onshelfStoreCode: storeCode, items }: BatchOrder): void => {
  const member = membershipOf(world, user.id, storeCode)
  if (!member) return
  const kept = items.filter(line => !isRefunded(line))
  const amount = Math.floor(kept.reduce((all, { totalPrice }) => all + totalPrice, 0) / 100)
  member.growthValue += amount
  member.integral += amount
  for (const value of ['growth', 'integral'] as const) {
    noteChange(world, { userId: user.id, storeCode, value, amount, remark: '完成订单' })
  }
}
