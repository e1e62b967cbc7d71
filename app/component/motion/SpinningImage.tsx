import { Animated } from 'react-native'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { usePhase } from './usePhase'

interface Props {
  source?: { uri?: string | null } | null
  width?: number
  height?: number
}

/** A round picture that turns once in four seconds. */
export function SpinningImage({ source, width = w1(50), height = w1(50) }: Props) {
  const rotate = usePhase(4000).interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <NetImage source={source} width={width} height={height} borderRadius={width / 2} />
    </Animated.View>
  )
}
