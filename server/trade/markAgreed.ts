import { type AfterSale, afterSaleStatus, type BatchOrder } from '../../app/core/types/order'
import { DAY } from '../../app/core/utils/dates'

/** Days that a buyer has to send agreed goods back. */
const DAYS_TO_RETURN = 7

/** Notes that a return was agreed to. Where an agent has the goods, their buyer cannot be late. */
export const markAgreed = ({ addressType }: BatchOrder, claim: AfterSale, now: number): void => {
  claim.status = afterSaleStatus.accepted
  if (addressType === 'user') claim.dueTime = now + DAYS_TO_RETURN * DAY
}
