import { Press } from '../../../component/buttons/Press'
import { mediaHoc } from '../../../component/media/mediaHoc'
import { NetImage, type NetImageProps } from '../../../component/media/NetImage'
import { useAspectRatio } from '../../../component/media/useAspectRatio'
import { w1 } from '../../../component/screenScale'
import { isVideo, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import { ex_singleImageHeight } from '../itemHeights'
import { MediaMark } from './MediaMark'

interface Limits {
  maxWidth?: number
  minWidth?: number
  /** The largest width; 0 sets no limit. */
  imageWidth?: number
}

interface Props extends Limits, Pick<NetImageProps, 'borderRadius' | 'resizeMode'> {
  source?: string
  /** A cover, shown in place of `source`. */
  image?: string
  fixedHeight?: number
  defaultWidth?: number
  defaultHeight?: number
  is3D?: boolean
  bOpenPicture?: boolean
  label?: string
  onPress?: () => void
}

/** `ratio` is the picture's width divided by its height. */
export const tileWidth = (
  ratio: number,
  { maxWidth = w1(311), minWidth = w1(101), imageWidth = 0 }: Limits = {},
): number =>
  Math.min(
    Math.max(Math.min(ex_singleImageHeight * ratio, maxWidth), minWidth),
    imageWidth || Number.POSITIVE_INFINITY,
  )

/** The only picture or video of a post: of a fixed height, and as wide as its proportions ask. */
export const NewsSingleMediaTile = mediaHoc(function NewsSingleMediaTile(props: Props) {
  const {
    source,
    image,
    fixedHeight = ex_singleImageHeight,
    defaultWidth = w1(101),
    defaultHeight = w1(101),
  } = props
  const { is3D, bOpenPicture = true, borderRadius, resizeMode, label, onPress } = props
  const shown = toUrl(image || source)
  const uri = isVideo(shown) ? videoShotImg(shown) : shown
  const ratio = useAspectRatio(uri)
  if (ratio === undefined) return null
  const size = ratio
    ? { width: tileWidth(ratio, props), height: fixedHeight }
    : { width: defaultWidth, height: defaultHeight }
  return (
    <Press
      guard={2000}
      activeOpacity={0.9}
      accessibilityLabel={label}
      onPress={bOpenPicture ? onPress : null}
      style={size}
    >
      <NetImage source={{ uri }} {...size} borderRadius={borderRadius} resizeMode={resizeMode} />
      {isVideo(source) && <MediaMark kind="video" size={w1(40)} />}
      {is3D && <MediaMark kind="panorama" size={w1(40)} />}
    </Press>
  )
})
