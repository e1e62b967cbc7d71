import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import { useState } from 'react'
import { Animated, Dimensions, PanResponder, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Press } from '../component/buttons/Press'
import { fittedFont, w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, shadow } from '../component/theme'
import { profile } from '../core/account/profile'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit } from '../core/events'
import { statusBarHeight } from '../core/native/insets'
import { merchantCheckInPage } from '../core/routing/checkin'
import { d } from '../core/state'
import type { State } from '../core/store'
import { TAP_SLOP } from '../core/tapSlop'

/** Points a millisecond. A slower move counts as a tap. */
const DRAG_SPEED = 0.12

/** The narrowest margin that a main tab keeps at its edge. The handle is no wider, so it hides nothing. */
const MARGIN = w1(12)

/**
 * How far under the status bar the tabs of the home's feeds end. They scroll up from there, never down: above this place
 * they may lie beside the handle.
 */
const TABS_END = 430

const enter = (modeName: string) => emit('switchModeEvent', { modeName })

const switchTo = (mode: string) => {
  const { user } = d
  if (user) profile()
  if (mode === SHOPPING || user?.merchants?.length) enter(mode)
  else merchantCheckInPage()
}

/** Lets the button be dragged up and down; it springs back to the left edge, or home when too far. */
const useDrag = () => {
  /** How far from its place it rests. */
  const [rest, setRest] = useState(0)
  const [drag] = useState(() => {
    const offset = new Animated.ValueXY()
    let resting = 0
    const spring = (y: number) => {
      resting = y
      setRest(y)
      Animated.spring(offset, { toValue: { x: 0, y }, useNativeDriver: false }).start()
    }
    const responder = PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy, vx, vy }) =>
        Math.hypot(dx, dy) > TAP_SLOP && (Math.abs(vx) > DRAG_SPEED || Math.abs(vy) > DRAG_SPEED),
      onPanResponderMove: (_, { dx, dy }) => offset.setValue({ x: dx, y: resting + dy }),
      onPanResponderRelease(_, { dy }) {
        const y = resting + dy
        const isOut = y > w1(100) || y < w1(250) - Dimensions.get('window').height
        spring(isOut ? 0 : y)
      },
      onPanResponderTerminate: () => spring(resting),
    })
    return { offset, handlers: responder.panHandlers }
  })
  return { ...drag, rest }
}

/** Floats over the main tabs and leads into the other mode. */
export function ModeSwitchButton() {
  const user = useSelector((state: State) => state.UserInfoReducer)
  const mode = useSelector((state: State) => state.SwitchModeReducer)
  const { offset, handlers, rest } = useDrag()
  const [top, setTop] = useState(Number.POSITIVE_INFINITY)
  if (!user?.id) return null
  const target = mode === BUSINESS ? SHOPPING : BUSINESS
  const isBesideTabs = target === BUSINESS && top + rest < statusBarHeight() + w1(TABS_END)
  const label = target === BUSINESS ? '经营' : '购物'
  return (
    <Animated.View
      {...handlers}
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      style={[styles.place, { transform: offset.getTranslateTransform() }]}
    >
      <Press
        onPress={() => switchTo(target)}
        accessibilityLabel={`切换到${label}环境`}
        style={[styles.button, !isBesideTabs && styles.wide]}
      >
        <View style={styles.tab}>
          <ArrowLeftRight size={w1(9)} color={colors.onMain} strokeWidth={2.4} />
          <AppText fontSize={fittedFont(10)} style={styles.label}>
            {label}
          </AppText>
        </View>
      </Press>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: 0, bottom: w1(140), userSelect: 'none' },
  button: { paddingVertical: w1(6) },
  /** A finger hits it beside its edge, too. */
  wide: { paddingRight: w1(24) },
  tab: {
    width: MARGIN,
    paddingVertical: w1(9),
    alignItems: 'center',
    gap: w1(4),
    borderTopRightRadius: w1(6),
    borderBottomRightRadius: w1(6),
    backgroundColor: colors.main,
    ...shadow.float,
  },
  label: { width: MARGIN, textAlign: 'center', lineHeight: w1(14), color: colors.onMain, fontWeight: '600' },
})
