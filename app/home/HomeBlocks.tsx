import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { type AdvertSwiperHandle, ProductAdvertSwiper } from './adverts/ProductAdvertSwiper'
import { IndustryShortcuts } from './IndustryShortcuts'
import { RecruitBanner } from './RecruitBanner'

interface Props {
  adverts: Ref<AdvertSwiperHandle>
  changeColor: (color: string) => void
  onHeight: (height: number) => void
}

/** What stands above the feeds of the home. */
export function HomeBlocks({ adverts, changeColor, onHeight }: Props) {
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      <ProductAdvertSwiper ref={adverts} color={colors.main} changeColor={changeColor} />
      <IndustryShortcuts />
      <View style={styles.recruit}>
        <RecruitBanner />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ recruit: { marginTop: w1(10) } })
