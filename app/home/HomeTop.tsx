import type { ComponentProps } from 'react'
import { type Ref, useImperativeHandle, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { Backdrop } from './adverts/Backdrop'
import { NO_ADVERT } from './adverts/ProductAdvertSwiper'
import { HomeSearchHeader } from './HomeSearchHeader'

export interface HomeTopHandle {
  /** The colour of the advert in view. */
  paint: (color: string) => void
  /** The feed has been scrolled to this offset. */
  follow: (offset: number) => void
}

/** The search header on the ground of the advert below it; it turns quiet when the advert scrolls away. */
export function HomeTop({
  ref,
  ...header
}: { ref: Ref<HomeTopHandle> } & ComponentProps<typeof HomeSearchHeader>) {
  const [color, paint] = useState(NO_ADVERT)
  const [offset] = useState(() => new Animated.Value(0))
  useImperativeHandle(ref, () => ({ paint, follow: y => offset.setValue(y) }))
  const opacity = offset.interpolate({
    inputRange: [0, w1(100)],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  })
  return (
    <View>
      <Backdrop color={color} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, styles.page, { opacity }]} />
      <HomeSearchHeader {...header} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { backgroundColor: colors.page } })
