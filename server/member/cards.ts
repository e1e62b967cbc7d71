/*
 * Makes the member cards of a person by joining each membership with the current record of its
 * enterprise. The level is worked out from the growth value on every call, so it follows a change
 * of growth at once. The list of living cards is a filter over the list of all cards.
 */
import type { MemberCardRecord, VipLevel } from '../../app/core/types/member'
import { fen2yuan } from '../../app/core/utils/money'
import type { World } from '../core/world'
import { enterprises, findEnterprise, isLiving } from '../enterprises/enterprises'
import { type Membership, memberships } from '../trade/members'
import { cardThemes } from './demoMembers'

/** Growth at which the levels begin. */
const BEGINNINGS = [0, 100, 500, 2000, 10_000]

/**
 * The last level has no successor, so its end equals its own beginning, 10000.
 */
const levels: VipLevel[] = BEGINNINGS.map((initVal, i) => ({
  serialNum: i + 1,
  initVal,
  finalVal: BEGINNINGS[i + 1] ?? initVal,
}))

const cardOf = (world: World, member: Membership): MemberCardRecord => {
  const { storeCode, growthValue, integral, balance } = member
  // A membership must belong to an enterprise of this world, or reading its name below throws.
  const shop = enterprises(world).get(storeCode)!
  const remarks = cardThemes[storeCode] ?? 'blue'
  // Takes the highest beginning that the growth has reached: 860 gives index 2, the level from 500
  // on, and the next one begins at 2000.
  const place = levels.findLastIndex(({ initVal }) => growthValue >= initVal)
  return {
    storeCode,
    vipStoreCode: `V${storeCode}`,
    name: shop.name,
    headImg: shop.headimg,
    ...(remarks === 'customize' && { mainImg: shop.bgUrls[0], coverImg: shop.bgUrls[0] }),
    remarks,
    notSupportVip: 0,
    storeStatus: shop.status,
    storeHidden: shop.hidden,
    merchantType: shop.merchantType,
    vipLevelInfo: levels[place],
    nextVipLevelInfo: levels[place + 1] ?? levels[place],
    growthValue,
    integral,
    balanceYuan: fen2yuan(balance),
  }
}

/** All member cards of a person. The page of one whose enterprise closes can still be open. */
export const cardsOf = (world: World, userId: string): MemberCardRecord[] =>
  memberships(world)
    .filter(member => member.userId === userId)
    .map(member => cardOf(world, member))

/** The same without those of enterprises that have closed. */
export const livingCardsOf = (world: World, userId: string): MemberCardRecord[] =>
  cardsOf(world, userId).filter(({ storeCode }) => isLiving(findEnterprise(world, storeCode)))
