import Building from 'lucide-react-native/icons/building'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { isMerchantCheckIn } from '../../../core/merchantTypes'
import { WorkbenchGridSection } from '../card/WorkbenchGridSection'
import type { SectionProps } from '../mineData'
import { storeRows } from '../storeRows'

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
      {merchantInfo?.template?.templateCode === 'estate' && (
        <View style={styles.estate}>
          <Building size={w1(18)} color={colors.onMain} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  estate: {
    position: 'absolute',
    top: 12,
    left: 16,
    width: w1(30),
    height: w1(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(15),
    backgroundColor: colors.warning,
  },
})
