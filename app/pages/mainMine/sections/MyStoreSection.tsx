import { View } from 'react-native'
import { isMerchantCheckIn } from '../../../core/merchantTypes'
import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import { section } from '../section'
import { storeRows } from '../storeRows'
import { EstateCorner } from './EstateCorner'

/** The functions of the user's own enterprise. */
export const MyStoreSection = section(
  ['merchantData', 'merchantInfo', 'redPoints', 'user', 'navigate'],
  function MyStoreSection({ merchantData, merchantInfo, redPoints, user, navigate }) {
    const isGranted = Object.keys(merchantData.myMerchant ?? {}).length > 0
    if (!isMerchantCheckIn() || !isGranted || !user?.merchantCode) return null
    return (
      <View>
        <WorkbenchGridSection
          title="我的店铺"
          link={user.merchantType === '365' ? '' : '进入企业'}
          onPress={() => navigate({ key: 'GuideRealEstate', options: { code: user.merchantCode } })}
          rows={storeRows(merchantData, redPoints)}
          navigate={navigate}
          hasRule={!merchantData.official}
        />
        {merchantInfo?.template?.templateCode === 'estate' && <EstateCorner />}
      </View>
    )
  },
)
