import { isMerchantCheckIn } from '../../core/merchantTypes'
import { merchantCheckInPage } from '../../core/routing/checkin'
import { d } from '../../core/state'

/** Runs `goOn` for guests and for users with an enterprise. Others get to the check-in. */
export const asEnterprise = (goOn: () => void): void =>
  d.user && !isMerchantCheckIn() ? merchantCheckInPage() : goOn()
