import { View } from 'react-native'
import { isMerchantCheckIn } from '../../../core/merchantTypes'
import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import type { SectionProps } from '../mineData'
import { storeRows } from '../storeRows'
import { EstateCorner } from './EstateCorner'

/** The functions of the user's own enterprise. */
export function MyStoreSection({ data }: SectionProps) {
  const { merchantData, merchantInfo, otherReaPoint, user, navRouter } = data
  const isGranted = Object.keys(merchantData.myMerchant ?? {}).length > 0
  if (!isMerchantCheckIn() || !isGranted || !user?.merchantCode) return null
  return (
    <View>
      <WorkbenchGridSection
        titleName="我的店铺"
        subName={user.merchantType === '365' ? '' : '进入企业'}
        handle={() => navRouter({ key: 'GuideRealEstate', options: { code: user.merchantCode } })}
        iconArray={storeRows(merchantData, otherReaPoint)}
        iconNavRouter={navRouter}
        isShowLineView={!merchantData.official}
      />
      {merchantInfo?.template?.templateCode === 'estate' && <EstateCorner />}
    </View>
  )
}
