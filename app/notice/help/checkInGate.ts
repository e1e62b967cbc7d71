import { isMerchantCheckIn } from '../../core/merchantTypes'
import { merchantCheckInPage } from '../../core/routing/checkin'
import { d } from '../../core/state'

/** Goes on as an enterprise, or leads a user without one into the check-in. Guests may go on. */
export const asEnterprise = (goOn: () => void): void =>
  d.user && !isMerchantCheckIn() ? merchantCheckInPage() : goOn()
