import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { EndlessMove } from './EndlessMove'

interface Props {
  source?: { uri?: string | null } | null
  width?: number
  height?: number
}

/** A round picture that turns once in four seconds. */
export function SpinningImage({ source, width = w1(50), height = w1(50) }: Props) {
  return (
    <EndlessMove move={['rotate', '0deg', '360deg']} duration={4000}>
      <NetImage source={source} width={width} height={height} borderRadius={width / 2} />
    </EndlessMove>
  )
}
