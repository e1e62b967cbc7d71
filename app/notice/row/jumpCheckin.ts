import type { Fields } from '../../core/messageCenter/payload'
import { merchantRenewPage, merchantUpgradePage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { AlertDialogNotice } from '../../core/utils/alerts'

/** A kind of user who cannot use a coupon, and the message that he gets. */
type Refusal = [who: 'enterprise' | 'newcomer' | 'brand' | 'flagship', text: string]

const CHECKED_IN: Refusal = ['enterprise', '您已经是入驻企业，不能重复入驻！']
const NOTHING_TO_RENEW: Refusal = ['newcomer', '您还不是企业身份，请入驻企业后再续费！']
const NOTHING_TO_UPGRADE: Refusal = ['newcomer', '您还不是企业身份，请入驻企业后再升级！']
const FLAGSHIP_RENEWS: Refusal = ['flagship', '您已经是旗舰企业身份，请使用旗舰续费优惠券！']

/** The refusals of each kind of coupon. The first one that fits the user counts. */
const REFUSALS = new Map<string, Refusal[]>([
  ['channel.checkin', [CHECKED_IN]],
  ['channel.renew', [FLAGSHIP_RENEWS, NOTHING_TO_RENEW]],
  [
    'channel.upgrade',
    [
      ['brand', '您已经是品牌企业身份，不需要再升级为品牌企业！'],
      ['flagship', '您已经是旗舰企业身份，不需要再升级为品牌企业！'],
      NOTHING_TO_UPGRADE,
    ],
  ],
  ['merchant.checkin', [CHECKED_IN]],
  [
    'merchant.renew',
    [['brand', '您已经是品牌企业身份，请使用品牌续费优惠券！'], FLAGSHIP_RENEWS, NOTHING_TO_RENEW],
  ],
  ['ultimate.checkin', [CHECKED_IN]],
  ['ultimate.renew', [NOTHING_TO_RENEW]],
  ['ultimate.upgrade', [['flagship', '您已经是旗舰企业身份，不需要再升级为旗舰企业！'], NOTHING_TO_UPGRADE]],
])

/** Opens the page on which a coupon for fees can be used, or says why the user cannot use it. */
export const jumpCheckin = (coupon?: Fields | null): void => {
  const channel = coupon?.channel?.toLowerCase() ?? ''
  const refusals = REFUSALS.get(channel)
  if (!coupon?.code || !refusals) return
  const { user } = d
  const is = {
    enterprise: user?.merchant,
    newcomer: !user?.merchant,
    brand: user?.channel,
    flagship: user?.ultimate,
  }
  const refusal = refusals.find(([who]) => is[who])
  if (refusal) return AlertDialogNotice('跳转提示', refusal[1])

  const [checkinType, action] = channel.split('.')
  const ticketCode = coupon.code
  const params = { ticketCode, increaseServiceCode: coupon.serviceCode, increaseServiceName: '公域流量功能' }
  if (action === 'checkin') openView('MerchantEnter', { ...params, checkinType })
  else if (action === 'renew') merchantRenewPage(params)
  else merchantUpgradePage(checkinType === 'ultimate' ? { checkinType } : { checkinType, ticketCode })
}
