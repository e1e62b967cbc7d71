import { type ReactNode, useContext, useLayoutEffect, useRef, useState } from 'react'
import { Animated, Keyboard, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { PageInView } from '../../core/hooks/useWhileInView'
import { useNativeDriver } from '../../core/native/animation'
import { ownSideSwipes } from '../../core/native/sideSwipe'
import { jumpTo } from '../motion/jumpTo'
import type { TabKey, TabSelection } from './TopTabBar'

export interface TabPagesProps<Key extends TabKey> extends TabSelection<Key> {
  renderPage: (key: Key, isSelected: boolean) => ReactNode
  /** False turns swiping off. */
  swipe?: boolean
  /** False mounts all pages at once, not each when it first shows. */
  lazy?: boolean
  /** A tap on the bar slides the pages too. */
  animated?: boolean
}

const SLIDE = 200
/** A swipe turns the page when it is this long in points, or this fast in points a millisecond. */
const FAR = 48
const FAST = 0.5

/** The pages of `TopTabs`, side by side. They follow the finger, and each stays as it was left. */
export function TabPages<Key extends TabKey>({
  tabs,
  selected,
  onSelect,
  renderPage,
  swipe = true,
  lazy = true,
  animated = false,
}: TabPagesProps<Key>) {
  const isInView = useContext(PageInView)
  const index = tabs.findIndex(({ key }) => key === selected)
  const [width, setWidth] = useState(0)
  const [position] = useState(() => new Animated.Value(index))
  const [motion, setMotion] = useState<'resting' | 'dragging' | 'sliding'>('resting')
  const mounted = useRef(new Set<Key>()).current
  mounted.add(selected)
  /** The page that a drag is pulling in. */
  const [incoming, setIncoming] = useState<Key>()
  if (incoming !== undefined) mounted.add(incoming)

  const shownIndex = useRef(index)
  useLayoutEffect(() => {
    const hasChanged = shownIndex.current !== index
    shownIndex.current = index
    if (motion === 'sliding') {
      const slide = Animated.timing(position, { toValue: index, duration: SLIDE, useNativeDriver })
      slide.start(({ finished }) => finished && setMotion('resting'))
      return slide.stop
    }
    if (motion === 'dragging' || !hasChanged) return
    if (animated) setMotion('sliding')
    else jumpTo(position, index)
  }, [index, motion, animated, position])

  const latest = useLatest({ tabs, index, width, onSelect })
  const [touches] = useState(() => {
    const neighbour = (dx: number) => latest.current.tabs[latest.current.index - Math.sign(dx)]
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        Keyboard.dismiss()
        setMotion('dragging')
      },
      onPanResponderMove: (_, { dx }) => {
        const { index, width } = latest.current
        const next = neighbour(dx)
        setIncoming(next?.key)
        position.setValue(next && width ? index - dx / width : index)
      },
      onPanResponderRelease: (_, { dx, vx }) => {
        const next = neighbour(dx)
        const turns = Math.abs(dx) > FAR || vx * Math.sign(dx) > FAST
        if (next && turns) latest.current.onSelect(next.key)
        setMotion('sliding')
      },
      onPanResponderTerminate: () => setMotion('sliding'),
    })
  })

  return (
    <View
      {...(swipe && touches.panHandlers)}
      ref={swipe ? ownSideSwipes : undefined}
      testID="tabPages"
      // The browser reports no width while another screen covers this one.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
      style={styles.window}
    >
      {tabs.map(({ key }, i) => {
        if (lazy && !mounted.has(key)) return null
        const isSelected = key === selected
        const translateX = position.interpolate({ inputRange: [i, i + 1], outputRange: [0, -width] })
        return (
          <View
            key={key}
            collapsable={false}
            aria-hidden={!isSelected}
            style={[styles.slot, !isSelected && motion === 'resting' && styles.hidden]}
          >
            <Animated.View style={[styles.page, { transform: [{ translateX }] }]}>
              <PageInView value={isInView && isSelected}>{renderPage(key, isSelected)}</PageInView>
            </Animated.View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  /** `pan-y` lets the browser scroll the lists on the pages. */
  window: { flex: 1, overflow: 'hidden', touchAction: 'pan-y' } as ViewStyle,
  slot: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  page: { flex: 1 },
  /**
   * With `display: 'none'` a list would lose its scroll position. Clipping leaves the browser no room to stay
   * scrolled sideways after an input got the focus during a slide.
   */
  hidden: { opacity: 0, overflow: 'hidden', pointerEvents: 'none', visibility: 'hidden' } as ViewStyle,
})
