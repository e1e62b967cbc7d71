import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { screenSize } from '../../core/native/screenSize'
import { adsJumpPage } from '../../core/routing/adverts'
import { d } from '../../core/state'
import { AdBannerSwiper } from './AdBannerSwiper'
import { useAdverts } from './useAdverts'

/** A strip with the adverts of the shopping screens. */
export function AdvertBlock({ height = w1(152) }: { height?: number }) {
  const adList = useAdverts('product') ?? d.advertMerchantList ?? []
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <AdBannerSwiper
        data={adList}
        onPress={adsJumpPage}
        backgroundWith={screenSize().width}
        backgroundHeight={w1(152)}
        statusBarHeight={0}
        isShowBackground={false}
      />
    </View>
  )
}
