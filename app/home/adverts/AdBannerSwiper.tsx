import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { GradientGround } from '../../component/layout/GradientGround'
import { AdvertPager } from '../../component/media/AdvertPager'
import { BannerDots } from '../../component/media/BannerDots'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { toSource } from '../../core/utils/mediaAddress'

export interface BannerAdvert {
  /** Adverts without a picture are left out. */
  url?: string
  bgUrl?: string
}

interface Props<T> {
  data?: readonly T[]
  onPress?: (advert: T) => void
  /** The size of a picture. */
  width?: number
  height?: number
  /** The size of the block and of its background pictures. */
  backgroundWith?: number
  backgroundHeight?: number
  /** Free room above the pictures. */
  statusBarHeight?: number
  autoplay?: boolean
  loop?: boolean
  isShowBackground?: boolean
}

/** Large adverts before a background that changes with them. */
export function AdBannerSwiper<T extends BannerAdvert>({
  data = [],
  onPress,
  width = w1(343),
  height = w1(152),
  backgroundWith = w1(375),
  backgroundHeight = w1(220),
  statusBarHeight = w1(56),
  autoplay = true,
  loop = true,
  isShowBackground = true,
}: Props<T>) {
  const [view, setView] = useState({ count: 0, page: 0 })
  if (!data.length) {
    return (
      <View style={{ marginTop: statusBarHeight }}>
        <StatusBarView />
      </View>
    )
  }
  const shown = data.filter(({ url }) => url)
  // When the number of adverts has changed, the pager begins at the first one again.
  const adIndex = view.count === shown.length ? view.page : 0
  const background = toSource(shown[adIndex]?.bgUrl)
  return (
    <View style={{ width: backgroundWith }}>
      {isShowBackground && (
        <View style={[styles.background, { height: backgroundHeight }]}>
          {Boolean(background.uri) && (
            <NetImage source={background} width={backgroundWith} height={backgroundHeight} />
          )}
          <View style={styles.system}>
            <StatusBarView />
          </View>
          <View style={styles.shade}>
            <GradientGround from={`${colors.page}00`} to={colors.page} />
          </View>
        </View>
      )}
      <View style={{ marginTop: statusBarHeight, height: height + w1(12) }}>
        <AdvertPager
          key={shown.length}
          adverts={shown}
          onPress={onPress}
          activeOpacity={0.8}
          width={backgroundWith}
          height={height}
          pictureWidth={width}
          pictureHeight={height}
          every={autoplay ? 3500 : 0}
          loop={loop}
          onTurn={page => setView({ count: shown.length, page })}
        />
      </View>
      <BannerDots count={shown.length} index={adIndex} />
    </View>
  )
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  system: { position: 'absolute', top: 0, left: 0, right: 0 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(29) },
})
