import { agentStatus } from '../../app/promoter/types'
import { application } from '../checkin/founding'
import { runUntil } from '../checkin/membership'
import { YEAR } from '../checkin/offers'
import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { addPerson, people } from '../people/people'
import { portrait } from '../pictures/address'
import { cities } from '../places/cities'
import { tell } from '../push/tell'
import { creditAnnualFee } from './annualFees'
import { reviewAgent, reviewPromoter } from './applications'
import { endRole, promoterOf, promoters } from './store'

export const promoterControls: Record<string, Control> = {
  /** {userId, kind, pass, reason?}; `kind` is "promoter" or "agent". */
  promoterReview({ userId, kind = 'promoter', pass = true, reason }, world) {
    const one = promoters(world).get(userId)
    const isAgent = kind !== 'promoter'
    const waits = isAgent ? one?.agentApplication?.status === agentStatus.underReview : one?.application
    if (!one || !waits) return refuse(`${userId} has no such application under review`)
    const review = isAgent ? reviewAgent : reviewPromoter
    review(world, one, pass, reason)
  },

  /** {userId} */
  promoterCancel({ userId }, world) {
    const one = promoters(world).get(userId) ?? refuse(`${userId} is no promoter`)
    const role = one.agentSince ? '推广员和个人代理' : '推广员'
    endRole(one)
    const content = `您的${role}资格已取消，已获得的收益仍可提现`
    tell(world, userId, 'partnerCancel', {}, { title: `${role}资格已取消`, content })
  },

  /** {promoterCode, fee}, the fee in fen. Answers the new enterprise's code. */
  promoterCheckin({ promoterCode, fee }, world) {
    const { userId: promoterId } = promoterOf(world, promoterCode)
    if (!Number.isSafeInteger(fee) || fee < 0) refuse(`${fee} is no amount of fen`)
    const number = people(world).size
    const phone = `135${String(number).padStart(8, '0')}`
    const owner = addPerson(world, { phone, nickname: '新掌柜', headimg: portrait('man-light') })
    const { lat, lng } = cities.杭州
    const place = { lat: String(lat), lng: String(lng), addr: `浙江省杭州市人民路${number}号` }
    const form = {
      ...place,
      phone,
      name: `杭州新叶果品${number}号店`,
      shortName: `新叶${number}号店`,
      tagList: '["fruit"]',
    }
    const enterprise = application(world, owner.id, 'merchant', form)()
    Object.assign(enterprise, { status: 1, promoterId, checkInST: world.now() })
    runUntil(world, enterprise, world.now() + YEAR)
    creditAnnualFee(world, { promoterId, merchantCode: enterprise.code, kind: 'checkin', fee })
    return enterprise.code
  },
}
