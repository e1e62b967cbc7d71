import { useEffect, useState } from 'react'
import { Animated, Easing } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'

interface Props {
  source?: { uri?: string | null } | null
  width?: number
  height?: number
}

/** A round picture that turns once in four seconds. */
export function SpinningImage({ source, width = w1(50), height = w1(50) }: Props) {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, { toValue: 1, duration: 4000, easing: Easing.linear, useNativeDriver }),
    )
    turning.start()
    return () => turning.stop()
  }, [turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <NetImage source={source} width={width} height={height} borderRadius={width / 2} />
    </Animated.View>
  )
}
