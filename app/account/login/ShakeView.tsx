import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { Animated, type StyleProp, type ViewStyle } from 'react-native'

export interface ShakeHandle {
  startAnimation: () => void
}

interface Props {
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  ref?: Ref<ShakeHandle>
}

const SWINGS = [8, -8, 6, -6, 3, 0]

/** A view that can shake, to draw attention to its content. */
export function ShakeView({ style, children, ref }: Props) {
  const [offset] = useState(() => new Animated.Value(0))
  useImperativeHandle(ref, () => ({
    startAnimation() {
      const swings = SWINGS.map(toValue =>
        Animated.timing(offset, { toValue, duration: 50, useNativeDriver: false }),
      )
      Animated.sequence(swings).start()
    },
  }))
  return <Animated.View style={[style, { transform: [{ translateX: offset }] }]}>{children}</Animated.View>
}
