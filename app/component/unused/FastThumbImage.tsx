import { screenSize } from '../../core/native/screenSize'
import { resizeImg, toUrl } from '../../core/utils/mediaAddress'
import { ImageSurface } from '../media/ImageSurface'
import { w1 } from '../screenScale'
import { colors } from '../theme'

interface Props {
  source?: string | null
  width?: number
  height?: number
}

/** A small square picture of a chat or a live room. */
export function FastThumbImage({ source, width = screenSize().width / 3, height = width }: Props) {
  const uri = resizeImg(toUrl(source), w1(250), w1(250), 'fill')
  const corners = { borderRadius: 5 }
  return <ImageSurface uri={uri} width={width} height={height} corners={corners} ground={colors.line} eager />
}
