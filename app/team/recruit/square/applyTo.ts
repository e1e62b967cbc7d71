import { open } from '../../../core/routing/open'
import type { StaffingAd } from '../calls'

export const applyTo = (advert?: StaffingAd): void => {
  if (advert?.merchant) open('MerchantClertApply', { data: advert.merchant })
}
