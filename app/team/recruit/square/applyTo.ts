import { openView } from '../../../core/routing/open'
import type { StaffingAd } from '../calls'

export const applyTo = (advert?: StaffingAd): void => {
  if (advert?.merchant) openView('MerchantClertApply', { data: advert.merchant })
}
