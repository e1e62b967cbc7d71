import { Image } from 'expo-image'
import { useContext, useState } from 'react'
import { type ImageResizeMode, View } from 'react-native'
import { CapturedImage } from './CapturedImage'
import { CapturedPictures } from './capturedPictures'
import type { ImageSurfaceProps } from './imageSurfaceProps'

type Fit = NonNullable<ImageSurfaceProps['fit']>

const resizeModes: Record<Fit, ImageResizeMode> = {
  cover: 'cover',
  contain: 'contain',
  fill: 'stretch',
  'scale-down': 'center',
}

export function ImageSurface(props: ImageSurfaceProps) {
  const { uri, width, height, fit = 'cover', corners, borderWidth = 0, borderColor, ground, eager } = props
  // Keeps the address, because a list reuses the same view for another picture.
  const [loaded, setLoaded] = useState('')
  const isCaptured = useContext(CapturedPictures).length > 0
  const style = { ...corners, width, height }
  const loadedAs = (size: { width: number; height: number }) => {
    if (ground) setLoaded(uri)
    props.onLoad?.(size)
  }
  return (
    <View
      style={{
        ...corners,
        width: width + 2 * borderWidth,
        height: height + 2 * borderWidth,
        borderWidth,
        borderColor,
        backgroundColor: loaded === uri ? undefined : ground,
        overflow: 'hidden',
      }}
    >
      {isCaptured ? (
        <CapturedImage
          source={{ uri }}
          resizeMode={resizeModes[fit]}
          style={style}
          onLoad={({ nativeEvent }) => {
            loadedAs(nativeEvent.source)
            props.onLoadEnd?.()
          }}
          onError={() => {
            props.onError?.()
            props.onLoadEnd?.()
          }}
        />
      ) : (
        <Image
          source={uri}
          recyclingKey={uri}
          contentFit={fit}
          transition={150}
          priority={eager ? 'high' : 'normal'}
          style={style}
          onLoad={({ source }) => loadedAs(source)}
          onError={props.onError}
          onLoadEnd={props.onLoadEnd}
        />
      )}
    </View>
  )
}
