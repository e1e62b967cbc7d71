import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { PixelRatio, Image as PlatformImage, View } from 'react-native'
import { screenSize } from '../../core/native/screenSize'
import { resizeImg, resizeImgUnResize, toUrl } from '../../core/utils/mediaAddress'
import { mediaHoc } from './mediaHoc'

/** Device pixels: the widest copy asked for, and the highest that the storage scales. */
const WIDEST = 800
const HIGHEST = 4068

interface Props {
  source?: string | null
  /** Width of its slot; the window's when none is given. */
  width?: number
}

/** Height divided by width, measured on a tiny copy; 1 until that is known, or when it does not load. */
const useProportion = (address: string) => {
  const [known, setKnown] = useState({ address: '', ratio: 1 })
  useEffect(() => {
    if (!address) return
    let current = true
    PlatformImage.getSize(
      resizeImg(address, 16),
      (width, height) => current && width > 0 && setKnown({ address, ratio: height / width }),
      () => {},
    )
    return () => {
      current = false
    }
  }, [address])
  return known.address === address ? known.ratio : 1
}

/** A picture as wide as its slot, in its own proportions. */
export const AutoSizeImage = mediaHoc(function AutoSizeImage({ source, width }: Props) {
  const address = toUrl(source)
  const slot = width ?? screenSize().width
  const height = slot * useProportion(address)
  const [loaded, setLoaded] = useState('')
  const copyWidth = Math.min(WIDEST, Math.round(screenSize().width * PixelRatio.get()))
  const copy = height * PixelRatio.get() > HIGHEST ? resizeImgUnResize : resizeImg
  return (
    <View style={{ width: slot, height, backgroundColor: loaded === address ? '#ffffff00' : '#eeeeee' }}>
      {Boolean(address) && (
        <Image
          source={copy(address, copyWidth)}
          recyclingKey={address}
          transition={150}
          style={{ width: slot, height }}
          onLoad={() => setLoaded(address)}
        />
      )}
    </View>
  )
})
