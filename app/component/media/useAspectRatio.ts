import { useEffect, useState } from 'react'
import { Image } from 'react-native'
import { resizeImg } from '../../core/utils/mediaAddress'

/**
 * Width by height of a picture, read from a tiny copy. Undefined until it is known; 0 if it cannot be read. Each new
 * `attempt` reads it again.
 */
export const useAspectRatio = (address: string, attempt = 0): number | undefined => {
  const [known, setKnown] = useState<{ address: string; ratio: number }>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new attempt reads the same address again
  useEffect(() => {
    let isCurrent = true
    const measured = (ratio: number) => isCurrent && setKnown({ address, ratio })
    if (address)
      Image.getSize(
        resizeImg(address, 16),
        (width, height) => measured(height ? width / height : 0),
        () => measured(0),
      )
    else measured(0)
    return () => {
      isCurrent = false
    }
  }, [address, attempt])
  return known?.address === address ? known.ratio : undefined
}
