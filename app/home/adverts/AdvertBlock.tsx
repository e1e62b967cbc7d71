import { useState } from 'react'
import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { screenSize } from '../../core/native/screenSize'
import { d } from '../../core/state'
import { AdBannerSwiper, type BannerAdvert } from './AdBannerSwiper'

/** A strip with the adverts that were known when it was made. */
export function AdvertBlock({ height = w1(152) }: { height?: number }) {
  const [adList] = useState<BannerAdvert[]>(d.advertMerchantList ?? [])
  return (
    <View style={{ height, overflow: 'hidden' }}>
      <AdBannerSwiper
        data={adList}
        backgroundWith={screenSize().width}
        backgroundHeight={w1(152)}
        statusBarHeight={0}
        isShowBackground={false}
      />
    </View>
  )
}
