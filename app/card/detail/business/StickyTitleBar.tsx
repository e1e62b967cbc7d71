import type { ComponentProps } from 'react'
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { CardTitleBar } from '../parts/CardTitleBar'

/** The scroll offset at which the bar is fully opaque. */
const WHOLE = w1(80)

/** The white title bar that fades in while the card scrolls away. */
export function StickyTitleBar({
  scrolled,
  ...bar
}: ComponentProps<typeof CardTitleBar> & { scrolled: Animated.Value }) {
  const [shows, setShows] = useState(false)
  useEffect(() => {
    const id = scrolled.addListener(({ value }) => setShows(value > 0))
    return () => scrolled.removeListener(id)
  }, [scrolled])
  return (
    <>
      <View style={styles.statusBar}>
        <StatusBarView isWhite={!shows} />
      </View>
      {/* Always there: Animated drops a value's listeners when the last view that it moves goes. */}
      <Animated.View
        style={[
          styles.bar,
          {
            display: shows ? 'flex' : 'none',
            opacity: scrolled.interpolate({
              inputRange: [0, WHOLE],
              outputRange: [0, 1],
              extrapolate: 'clamp',
            }),
          },
        ]}
      >
        <CardTitleBar {...bar} />
      </Animated.View>
    </>
  )
}

const styles = StyleSheet.create({
  statusBar: { position: 'absolute', pointerEvents: 'none' },
  bar: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 5, backgroundColor: colors.surface },
})
