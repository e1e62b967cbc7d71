import Store from 'lucide-react-native/icons/store'
import { colors } from '../../../component/theme'
import { isUnfinished } from '../../../core/checkinConstants'
import {
  isCurrentMerchantType,
  MERCHANT_STATUS_LOGOUT,
  MERCHANT_STATUS_NOT,
} from '../../../core/merchantTypes'
import { merchantCheckInPage } from '../../../core/routing/checkin'
import type { User } from '../../../core/types/user'
import { IsOfficeMerchant } from '../../../core/utils/enterpriseLabels'
import { Banner } from '../card/Banner'
import { section } from '../section'

const groundColors: [string, string] = ['#EDF3FF', '#D6E4FF']

/** Whether the user has no enterprise on the platform yet, or none any more. */
export const mayCheckIn = ({ merchantType, merchantTypeStatus, merchantTagCode }: User): boolean => {
  if (!merchantType) return true
  if (merchantTypeStatus === MERCHANT_STATUS_NOT || merchantTypeStatus === MERCHANT_STATUS_LOGOUT) return true
  return !isCurrentMerchantType(merchantType) && !IsOfficeMerchant(merchantTagCode)
}

/** Invites the user to bring an enterprise to the platform; marked while a payment for it is open. */
export const MerchantLevelBadge = section(['user'], function MerchantLevelBadge({ user }) {
  if (!user || !mayCheckIn(user)) return null
  const isOpen = isUnfinished(user.stepInfo)
  return (
    <Banner
      width={343}
      height={60}
      ground={groundColors}
      ink={colors.main}
      icon={Store}
      title="企业入驻"
      text={isOpen ? '您有一笔入驻费用尚未付清' : '开店、展示、获客，一站搞定'}
      action={isOpen ? '继续支付' : '立即入驻'}
      isMarked={isOpen}
      onPress={merchantCheckInPage}
      onPressLogin
      guard={1000}
    />
  )
})
