import { isMerchantCheckIn, merchantCanUpgrade } from '../../../../core/merchantTypes'
import { merchantCheckInPage, merchantRenewPage, merchantUpgradePage } from '../../../../core/routing/checkin'
import { d, load } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import { IsOfficeMerchant } from '../../../../core/utils/enterpriseLabels'

const canOnlyRenew = () => isMerchantCheckIn() && !merchantCanUpgrade()

export const entryLabel = (): string => (canOnlyRenew() ? '企业续费' : '去入驻/升级')

/** Leads the user into the check-in, the upgrade or the renewal of his own enterprise. */
export const enterProgramme = async (): Promise<void> => {
  if (!d.user) return
  // `IsOfficeMerchant` needs the industry tree, which the category selection clears from memory.
  if (!d.tagMerchantList) await load('tagMerchantList')
  if (IsOfficeMerchant(d.user?.merchantTagCode)) return toast('当前角色不适用')
  if (!isMerchantCheckIn()) return merchantCheckInPage()
  return canOnlyRenew() ? merchantRenewPage() : merchantUpgradePage()
}
