import { Image } from 'expo-image'
import { useState } from 'react'
import { View } from 'react-native'
import type { ImageSurfaceProps } from './imageSurfaceProps'

export function ImageSurface(props: ImageSurfaceProps) {
  const { uri, width, height, fit = 'cover', corners, borderWidth = 0, borderColor, ground, eager } = props
  // Keeps the address, because a list reuses the same view for another picture.
  const [loaded, setLoaded] = useState('')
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
      <Image
        source={uri}
        recyclingKey={uri}
        contentFit={fit}
        transition={150}
        priority={eager ? 'high' : 'normal'}
        style={{ ...corners, width, height }}
        onLoad={({ source }) => {
          if (ground) setLoaded(uri)
          props.onLoad?.(source)
        }}
        onError={props.onError}
        onLoadEnd={props.onLoadEnd}
      />
    </View>
  )
}
