import { startOfDay } from '../../app/core/utils/dates'
import { fen2yuan } from '../../app/core/utils/money'
import type { World } from '../core/world'
import { findEnterprise, shortNameOf } from '../enterprises/enterprises'
import type { Profile } from '../people/people'
import { tell } from '../push/tell'
import { totalOf } from '../wallet/ledger'
import { billsOf } from '../wallet/sums'

interface BookedGift {
  from: Profile
  to: Profile
  merchantCode: string
  /** In fen. */
  price: number
  payMode: string
}

/** Tells the giver what he has paid, and the host what he has got today. */
export const tellOfGift = (world: World, { from, to, merchantCode, price, payMode }: BookedGift): void => {
  const merchant = findEnterprise(world, merchantCode)
  const midnight = startOfDay(world.now())
  const today = billsOf(world, to.id).filter(
    bill =>
      bill.relationType === 'relation_type_gift' &&
      bill.type === 'type_income' &&
      bill.createdTime >= midnight,
  )
  tell(world, from.id, 'giftPay', {
    giftAmountYuan: fen2yuan(price),
    payModel: payMode,
    merchantName: shortNameOf(merchant),
    merchantBgUrls: merchant.bgUrls,
    toUserNickname: to.nickname,
  })
  tell(world, to.id, 'giftReceive', {
    receiveAmountYuan: fen2yuan(price),
    sumToday: totalOf(today),
    countToday: today.length,
    fromUserNickname: from.nickname,
    fromUserHeadimg: from.headimg,
  })
}
