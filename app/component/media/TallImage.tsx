import { Image } from 'expo-image'
import { useEffect, useState } from 'react'
import { PixelRatio, Image as ReactImage, View } from 'react-native'
import { sliceOf } from '../../core/utils/mediaAddress'
import type { ImageSurfaceProps } from './imageSurfaceProps'

/** Pixels. The GPUs of some phones draw nothing that is higher than the first. */
const HIGHEST = 8192
const SLICE = 4096
/** Pixels. Android ends an app that draws a picture of more than 100 MB, and each pixel takes four bytes. */
const LARGEST = 25_000_000
/**
 * Only a picture that is more than so many times as high as wide can be higher than `HIGHEST`, and has to be measured:
 * the platform stores none whose shorter side has more than 4,068 pixels.
 */
const MEASURED = 2

/** One part of a picture, and where it begins and ends as a share of the height. */
interface Slice {
  uri: string
  from: number
  to: number
}

const isDrawable = (width: number, height: number) => height <= HIGHEST && width * height <= LARGEST

/** Only the storage cuts pictures. */
const isStored = (uri: string) => /^https?:/i.test(uri)

const slicesOf = (uri: string, width: number, height: number): Slice[] => {
  if (isDrawable(width, height) || !isStored(uri)) return [{ uri, from: 0, to: 1 }]
  return Array.from({ length: Math.ceil(height / SLICE) }, (_, i) => {
    const top = i * SLICE
    const bottom = Math.min(height, top + SLICE)
    return { uri: sliceOf(uri, top, bottom - top), from: top / height, to: bottom / height }
  })
}

/** What React Native measures it also draws from its own cache; `expo-image` would load it once more. */
function MeasuredImage({
  uri,
  width,
  height,
  onError,
}: Pick<ImageSurfaceProps, 'uri' | 'width' | 'height' | 'onError'>) {
  const [slices, setSlices] = useState<Slice[]>([])
  /** Whether the phone can draw all pixels. Otherwise it shrinks the picture. */
  const [isWhole, setWhole] = useState(true)
  useEffect(() => {
    let isCurrent = true
    const show = (across: number, down: number) => {
      if (!isCurrent) return
      setWhole(isStored(uri) || isDrawable(across, down))
      setSlices(slicesOf(uri, across, down))
    }
    ReactImage.getSize(uri, show, () => show(0, 0))
    return () => {
      isCurrent = false
    }
  }, [uri])
  const at = (share: number) => PixelRatio.roundToNearestPixel(height * share)
  return slices.map(slice => (
    <ReactImage
      key={slice.uri}
      source={{ uri: slice.uri }}
      resizeMode="stretch"
      // Otherwise React Native halves a picture until no side is longer than 2,048 pixels.
      resizeMethod={isWhole ? 'none' : 'auto'}
      // It may also lack the memory.
      onError={isWhole ? () => setWhole(false) : onError}
      style={{ width, height: at(slice.to) - at(slice.from) }}
    />
  ))
}

/** A picture in its own proportions, with all its pixels; a very high one in slices. */
export function TallImage({ uri, width, height, ground, onError }: ImageSurfaceProps) {
  const size = { width, height }
  return (
    <View style={{ ...size, backgroundColor: ground }}>
      {height > MEASURED * width ? (
        <MeasuredImage {...size} uri={uri} onError={onError} />
      ) : (
        // With this fit `expo-image` keeps the pixels, as far as Android can draw them.
        <Image source={uri} contentFit="fill" style={size} onError={onError} />
      )}
    </View>
  )
}
