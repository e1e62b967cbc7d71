import { Image } from 'expo-image'
import { useContext, useState } from 'react'
import { type ImageResizeMode, StyleSheet, View } from 'react-native'
import { CapturedImage } from './CapturedImage'
import { CapturedPictures } from './capturedPictures'
import type { ImageSurfaceProps } from './imageSurfaceProps'
import { TallImage } from './TallImage'
import { fitted, type Size } from './zoom'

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
  const [proportions, setProportions] = useState<Size>()
  const loadedAs = (size: Size) => {
    if (ground) setLoaded(uri)
    if (props.isDetailed !== undefined) setProportions(size)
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
          isOptional={props.isOptional}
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
          cachePolicy="memory-disk"
          transition={150}
          priority={eager ? 'high' : 'normal'}
          style={style}
          onLoad={({ source }) => loadedAs(source)}
          onError={props.onError}
          onLoadEnd={props.onLoadEnd}
        />
      )}
      {props.isDetailed && proportions && (
        <View style={styles.detail}>
          <TallImage uri={uri} {...fitted(proportions, { width, height })} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  detail: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
