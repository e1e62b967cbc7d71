import { useContext, useLayoutEffect, useState } from 'react'
import { PixelRatio } from 'react-native'
import { DEFAULT_PICTURE } from '../../core/config'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import { copyOfWidth, toUrl } from '../../core/utils/mediaAddress'
import { colors } from '../theme'
import { ImageSurface } from './ImageSurface'
import type { ImageCorners } from './imageSurfaceProps'
import { mediaHoc } from './mediaHoc'
import { PageLoading } from './pageLoading'

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'scale-down' } as const

export interface NetImageProps {
  /** `{ uri }` loads a copy of the shown size, a string the original. */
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
  /** The colour until it has loaded; grey by default. */
  ground?: string
  resizeMode?: keyof typeof fits
  /** Width of the loaded copy, as a share of the shown width. */
  thumbnailRatio?: number
  /** JPEG quality in percent. */
  quality?: number
  watermark?: boolean
  /** A poster is also saved while this picture of it is broken. */
  isOptional?: boolean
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

const cornersOf = (props: NetImageProps): ImageCorners => {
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
  const { width = 100, height = 100, borderWidth, borderColor = colors.onMain, resizeMode = 'cover' } = props
  const wanted = addressOf(props)
  const [failed, setFailed] = useState('')
  const [attempt, setAttempt] = useState(0)
  const tellPage = useContext(PageLoading)

  // The event of a picture that the browser has kept comes before other effects.
  useLayoutEffect(() => tellPage?.(true), [tellPage])
  useNetworkBack(failed === wanted, () => {
    setFailed('')
    setAttempt(attempt + 1)
  })

  return (
    <ImageSurface
      key={attempt}
      uri={failed === wanted && props.onErrorDefault ? DEFAULT_PICTURE : wanted}
      width={width}
      height={height}
      fit={fits[resizeMode]}
      corners={cornersOf(props)}
      borderWidth={borderWidth}
      borderColor={borderColor}
      ground={props.ground ?? colors.line}
      isOptional={props.isOptional}
      onLoad={props.onFinish}
      onError={() => setFailed(wanted)}
      onLoadEnd={() => {
        tellPage?.(false)
        props.onLoadEnd?.()
      }}
    />
  )
})
