import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../bars/StatusBarView'
import { w1 } from '../screenScale'
import { AdvertPager } from './AdvertPager'
import { BannerDots } from './BannerDots'

interface Props<T> {
  /** Adverts without an `icon` are left out. */
  data?: readonly T[]
  onPress?: (advert: T) => void
  /** Size of a picture. All sizes are design units. */
  width?: number
  height?: number
  /** The width of the banner. */
  backgroundWith?: number
  /** Height of the free room when there are no adverts. */
  statusBarHeight?: number
}

/** Advert pictures that turn by themselves, at the top of a content page. */
export function AdvertBannerSwiper<T extends { icon?: string | null; title?: string }>({
  data = [],
  onPress,
  width = 343,
  height = 152,
  backgroundWith = 375,
  statusBarHeight = 56,
}: Props<T>) {
  const [view, setView] = useState({ count: 0, index: 0 })
  const slides = data.filter(({ icon }) => icon)
  if (view.count !== slides.length) setView({ count: slides.length, index: 0 })
  if (!data.length) {
    return (
      <View style={{ marginTop: w1(statusBarHeight) }}>
        <StatusBarView />
      </View>
    )
  }
  return (
    <View style={[styles.banner, { width: w1(backgroundWith), height: w1(height + 8) }]}>
      <AdvertPager
        key={slides.length}
        adverts={slides}
        pictureOf={({ icon }) => icon}
        onPress={onPress}
        activeOpacity={0.9}
        width={w1(backgroundWith)}
        height={w1(height)}
        pictureWidth={w1(width)}
        pictureHeight={w1(height)}
        resizeMode="cover"
        onTurn={index => setView({ count: slides.length, index })}
      />
      <BannerDots count={slides.length} index={view.index} gap={4} />
    </View>
  )
}

const styles = StyleSheet.create({ banner: { marginTop: w1(20) } })
