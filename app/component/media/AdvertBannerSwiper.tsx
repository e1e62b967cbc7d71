import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toSource } from '../../core/utils/mediaAddress'
import { StatusBarView } from '../bars/StatusBarView'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { radius } from '../theme'
import { BannerDots } from './BannerDots'
import { LoopPager } from './LoopPager'
import { NetImage } from './NetImage'

interface Props<T> {
  /** Adverts without an `icon` are left out. */
  data?: readonly T[]
  onPress?: (advert: T) => void
  /** Of a picture. All sizes are design units. */
  width?: number
  height?: number
  /** The width of the banner. */
  backgroundWith?: number
  /** Free room that stands in place of a banner without adverts. */
  statusBarHeight?: number
}

/** Advert pictures that turn by themselves, at the top of a content page. */
export function AdvertBannerSwiper<T extends { icon?: string | null }>({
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
      <LoopPager
        key={slides.length}
        width={w1(backgroundWith)}
        height={w1(height)}
        onTurn={index => setView({ count: slides.length, index })}
        pages={slides.map((advert, place) => (
          <Press key={place} data={advert} onPress={onPress} activeOpacity={0.9} style={styles.slide}>
            <NetImage
              source={toSource(advert.icon!)}
              width={w1(width)}
              height={w1(height)}
              borderRadius={radius.control}
            />
          </Press>
        ))}
      />
      <BannerDots count={slides.length} index={view.index} gap={4} />
    </View>
  )
}

const styles = StyleSheet.create({ banner: { marginTop: w1(20) }, slide: { alignItems: 'center' } })
