import { useRef, useState } from 'react'
import { PixelRatio, View } from 'react-native'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import { screenSize } from '../../core/native/screenSize'
import { openView } from '../../core/routing/open'
import { resizeImg, resizeImgUnResize, toUrl } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { colors } from '../theme'
import { ImageSurface } from './ImageSurface'
import { mediaHoc } from './mediaHoc'
import { TallImage } from './TallImage'
import { useAspectRatio } from './useAspectRatio'
import { useIsCovered } from './useIsCovered'
import { useIsFar } from './useIsFar'

/** Device pixels: the widest copy asked for, and the highest that the storage scales. */
const WIDEST = 800
const HIGHEST = 4068

interface Props {
  source?: string | null
  /** Width of its slot; the window's when none is given. */
  width?: number
  /** A tap shows it over the whole screen, at its place among the pictures of its page. */
  isMediaView?: boolean
  index?: number
  sources?: string[]
}

/** A picture as wide as its slot, in its own proportions. */
export const AutoSizeImage = mediaHoc(function AutoSizeImage(props: Props) {
  const { source, width, isMediaView, index = 0 } = props
  const address = toUrl(source)
  const slot = width ?? screenSize().width
  const [attempt, setAttempt] = useState(0)
  const [hasFailed, setFailed] = useState(false)
  const ratio = useAspectRatio(address, attempt)
  useNetworkBack(Boolean(address) && (hasFailed || ratio === 0), () => {
    setFailed(false)
    setAttempt(attempt + 1)
  })
  const height = slot / (ratio || 1)
  const frame = useRef<View>(null)
  const isFar = useIsFar(frame)
  const isCovered = useIsCovered()
  if (!address || ratio === undefined || isCovered || isFar)
    return <View ref={frame} style={{ width: slot, height, backgroundColor: colors.line }} />
  const copyWidth = Math.min(WIDEST, Math.round(screenSize().width * PixelRatio.get()))
  const isTall = height * PixelRatio.get() > HIGHEST
  const box = { width: slot, height, ground: colors.line, onError: () => setFailed(true) }
  const picture = isTall ? (
    <TallImage key={attempt} {...box} uri={resizeImgUnResize(address, copyWidth)} />
  ) : (
    <ImageSurface key={attempt} {...box} uri={resizeImg(address, copyWidth)} />
  )
  if (!isMediaView) return picture
  const { sources: list = [address] } = props
  return (
    <Press
      guard={2000}
      activeOpacity={0.95}
      accessibilityLabel="查看图片"
      onPress={() => openView('MediaPageView', { list, index })}
    >
      {picture}
    </Press>
  )
})
