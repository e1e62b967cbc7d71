import { NetImage } from '../component/media/NetImage'
import { w1 } from '../component/screenScale'
import { toSource } from '../core/utils/mediaAddress'

export function Portrait({
  address,
  size = 40,
  round,
}: {
  address?: string
  size?: number
  round?: boolean
}) {
  return (
    <NetImage
      source={toSource(address)}
      width={w1(size)}
      height={w1(size)}
      borderRadius={w1(size / (round ? 2 : 5))}
    />
  )
}
