import { type ReactNode, useEffect, useRef, useState } from 'react'
import type { ViewStyle } from 'react-native'
import { Animated, PanResponder, StyleSheet } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { radius, shadow } from '../../../component/theme'
import { useLatest } from '../../../core/hooks/useLatest'
import { statusBarHeight } from '../../../core/native/insets'
import { screenSize } from '../../../core/native/screenSize'
import { spendTouch } from '../../../core/native/spentTouch'
import { d, load, save } from '../../../core/state'
import { TAP_SLOP } from '../../../core/tapSlop'
import { draggedTo } from './dragLimits'

interface Props {
  styles?: ViewStyle
  label?: string
  onPress: () => void
  /** The user begins or ends a drag. */
  onHold?: (isHeld: boolean) => void
  children: ReactNode
}

/** A round button that can be dragged up and down. All card screens keep it at the same height. */
export function DraggableFloatButton(props: Props) {
  const latest = useLatest(props)
  const place = useRef(d.MerchantClertInvateBtnY ?? w1(130))
  const [bottom] = useState(() => new Animated.Value(place.current))
  useEffect(() => {
    load('MerchantClertInvateBtnY').then(kept => {
      place.current = kept ?? place.current
      bottom.setValue(place.current)
    })
  }, [bottom])

  const [touches] = useState(() => {
    let lastDy = 0
    const letGo = () => {
      latest.current.onHold?.(false)
      save('MerchantClertInvateBtnY', place.current)
    }
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: () => true,
      onMoveShouldSetPanResponderCapture: () => true,
      onPanResponderGrant() {
        lastDy = 0
        latest.current.onHold?.(true)
      },
      onPanResponderMove(_, { dy }) {
        const next = draggedTo(place.current, dy - lastDy, screenSize().height - w1(70) - statusBarHeight())
        if (next === null) return
        lastDy = dy
        place.current = next
        bottom.setValue(next)
      },
      onPanResponderRelease(_, { dy }) {
        letGo()
        spendTouch()
        if (Math.abs(dy) <= TAP_SLOP) latest.current.onPress()
      },
      onPanResponderTerminate: letGo,
    }).panHandlers
  })

  return (
    <Animated.View
      {...touches}
      accessibilityRole="button"
      accessibilityLabel={props.label}
      style={[styles.button, props.styles, { bottom }]}
    >
      {props.children}
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: w1(15),
    width: w1(54),
    height: w1(54),
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    userSelect: 'none',
    ...shadow.float,
  },
})
