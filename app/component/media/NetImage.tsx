import { Image, type ImageContentFit } from 'expo-image'
import { useState } from 'react'
import { PixelRatio, View } from 'react-native'
import { DEFAULT_PICTURE } from '../../core/config'
import { copyOfWidth, toUrl } from '../../core/utils/mediaAddress'
import { mediaHoc } from './mediaHoc'

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

export interface NetImageProps {
  /** A record gets a copy of the size shown; a text loads as it is. */
  source?: { uri?: string | null } | string | null
  width?: number
  height?: number
  borderRadius?: number
  /** Radii of single corners; any above 0 replaces `borderRadius`. */
  borderTopLeft?: number
  borderTopRight?: number
  borderBottomLeft?: number
  borderBottomRight?: number
  borderWidth?: number
  borderColor?: string
  resizeMode?: keyof typeof fits
  /** Share of the shown width that is asked for. */
  thumbnailRatio?: number
  /** Percent. */
  quality?: number
  watermark?: boolean
  /** Shows the default picture when this one does not load. */
  onErrorDefault?: unknown
  onFinish?: () => void
  onLoadEnd?: () => void
}

const addressOf = (props: NetImageProps): string => {
  const { source, width = 100, thumbnailRatio = 1, quality, watermark } = props
  if (typeof source === 'string') return toUrl(source)
  if (!source?.uri) return DEFAULT_PICTURE
  return copyOfWidth(toUrl(source.uri), width * PixelRatio.get() * thumbnailRatio, { quality, watermark })
}

const cornersOf = (props: NetImageProps) => {
  const { borderTopLeft = 0, borderTopRight = 0, borderBottomLeft = 0, borderBottomRight = 0 } = props
  if (Math.max(borderTopLeft, borderTopRight, borderBottomLeft, borderBottomRight) <= 0) {
    return { borderRadius: props.borderRadius ?? 0 }
  }
  return {
    borderTopLeftRadius: borderTopLeft,
    borderTopRightRadius: borderTopRight,
    borderBottomLeftRadius: borderBottomLeft,
    borderBottomRightRadius: borderBottomRight,
  }
}

/** Every picture of the client: grey until it has loaded, and never larger than it shows. */
export const NetImage = mediaHoc(function NetImage(props: NetImageProps) {
  const { width = 100, height = 100, borderWidth = 0, borderColor = '#fff', resizeMode = 'cover' } = props
  const wanted = addressOf(props)
  // By address, because a list gives the same view to another picture.
  const [failed, setFailed] = useState('')
  const [loaded, setLoaded] = useState('')
  const address = failed === wanted && props.onErrorDefault ? DEFAULT_PICTURE : wanted
  const corners = cornersOf(props)
  const fit: ImageContentFit = fits[resizeMode]

  return (
    <View
      style={[
        corners,
        {
          width: width + 2 * borderWidth,
          height: height + 2 * borderWidth,
          borderWidth,
          borderColor,
          backgroundColor: loaded === address ? '#ffffff00' : '#eeeeee',
          overflow: 'hidden',
        },
      ]}
    >
      {Boolean(address) && (
        <Image
          source={address}
          recyclingKey={address}
          contentFit={fit}
          transition={150}
          style={[corners, { width, height }]}
          onLoad={() => {
            setLoaded(address)
            props.onFinish?.()
          }}
          onError={() => setFailed(wanted)}
          onLoadEnd={props.onLoadEnd}
        />
      )}
    </View>
  )
})
