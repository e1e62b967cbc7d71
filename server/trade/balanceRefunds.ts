import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { book } from '../wallet/ledger'
import { type Membership, memberships, takeBalance } from './members'

interface Returned {
  userId: string
  /** Fen that the member had paid, and the gift that is lost. */
  paid: number
  gift: number
}

/** Members get back what they have charged and not spent, the way it came. Gifts end. */
export const refundBalances = (
  world: World,
  isOver: (member: Membership) => boolean,
  reason: string,
): Returned[] =>
  memberships(world)
    .filter(member => member.balance && isOver(member))
    .map(member => {
      const { userId, storeCode, gift } = member
      const paid = takeBalance(world, member, `${reason}，余额原路退回`)
      const { name, headimg } = findEnterprise(world, storeCode)
      if (paid)
        book(world, {
          userId,
          amount: paid,
          merchantCode: storeCode,
          picture: headimg,
          type: 'type_refund',
          relationType: 'relation_type_balance',
          relationCode: `${storeCode}-${userId}`,
          summary: `${name}会员余额退款`,
        })
      return { userId, paid, gift }
    })
