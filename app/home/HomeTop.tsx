import type { ComponentProps } from 'react'
import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { Backdrop } from './adverts/Backdrop'
import { noAdvertColor } from './adverts/ProductAdvertSwiper'
import { HomeSearchHeader } from './HomeSearchHeader'

export interface HomeTopHandle {
  /** The colour of the advert in view. */
  paint: (color: string) => void
  /** The feed has been scrolled to this offset. */
  follow: (offset: number) => void
}

/** The search header. Its ground has the colour of the advert below it, and fades as the advert scrolls away. */
export function HomeTop({
  ref,
  ...header
}: { ref: Ref<HomeTopHandle> } & ComponentProps<typeof HomeSearchHeader>) {
  const [color, paint] = useState(noAdvertColor)
  const [opacity] = useState(() => new Animated.Value(0))
  const shown = useRef(0)
  const follow = (offset: number) => {
    const next = Math.min(Math.max(0, offset / w1(100)), 1)
    // In the browser each `setValue` renders the view again, and a list is mostly scrolled further down.
    if (next !== shown.current) opacity.setValue(next)
    shown.current = next
  }
  useImperativeHandle(ref, () => ({ paint, follow }))
  return (
    <View>
      <Backdrop color={color} style={StyleSheet.absoluteFill} />
      <Animated.View style={[StyleSheet.absoluteFill, styles.page, { opacity }]} />
      <HomeSearchHeader {...header} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { backgroundColor: colors.page } })
