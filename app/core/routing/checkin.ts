import { checkinTypes, isOffline, isOnline, isUnfinished } from '../checkinConstants'
import {
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_FAIL,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../merchantTypes'
import { d } from '../state'
import { toast } from '../toast'
import { openView } from './open'

/** Leads into the check-in, or to the payment that was left half done. */
export const merchantCheckInPage = (): void => {
  const step = d.user?.stepInfo
  if (!isUnfinished(step) || !(isOffline(step) || isOnline(step))) return openView('MerchantCheckinSelect')
  if (isOffline(step)) {
    toast('您有未支付的线下支付订单')
    return openView('CorporateAccountInformation')
  }
  toast('您有未完成的线上支付订单')
  openView('PaymentStepInfo', {
    onPaid(type) {
      if (type !== checkinTypes.personal365) openView('CheckinPictureExample')
    },
  })
}

export const merchantUpgradePage = (options?: object): void => openView('MerchantUpgrade', options)
export const merchantRenewPage = (options?: object): void => openView('MerchantRenew', options)

/** Opens the supply plaza, or what is still missing before it. */
export const jumpProductPlazaPage = (): void => {
  if (!d.user) return
  switch (d.user.merchantTypeStatus) {
    case MERCHANT_STATUS_PSAA:
      return openView('GroupCommanderSourcePlaza')
    case MERCHANT_STATUS_AUDIT:
    case MERCHANT_STATUS_PASTDUE:
    case MERCHANT_STATUS_FAIL:
      return openView('MineMerchantManage')
    default:
      return merchantCheckInPage()
  }
}
