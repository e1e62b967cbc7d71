import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { NetImage } from '../../component/media/NetImage'
import { VideoSurface } from '../../component/media/VideoSurface'
import type { VideoSurfaceProps } from '../../component/media/videoSurfaceProps'
import { w1 } from '../../component/screenScale'
import { mediaCalls } from '../../core/calls/media'
import { useNetworkBack } from '../../core/hooks/useNetworkBack'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { toUrl, videoShotImg } from '../../core/utils/mediaAddress'
import { MediaMark } from '../newItem/blocks/MediaMark'
import { openPostLink, openPostVideo } from '../newItem/openNews'

const { convert_vod_info } = service(mediaCalls)

const WIDTH = w1(343)

export function NewsDetailImageBlock({
  source,
  imageList = [],
  index = 0,
}: {
  source?: string
  imageList?: string[]
  index?: number
}) {
  if (!source || !imageList.length) return null
  return (
    <Press
      guard={0}
      activeOpacity={1}
      accessibilityLabel="查看图片"
      onPress={() => openView('MediaPageView', { list: imageList, index })}
    >
      <AutoSizeImage source={source} width={WIDTH} />
    </Press>
  )
}

export function NewsDetailLinkBlock({
  linkData,
  is3D = false,
  image,
}: {
  linkData?: string
  is3D?: boolean
  image?: string
}) {
  if (!linkData || !image) return null
  return (
    <Press
      guard={2000}
      activeOpacity={1}
      accessibilityLabel={is3D ? '查看全景' : '打开链接'}
      onPress={() => openPostLink(linkData, is3D)}
    >
      <AutoSizeImage source={image} width={WIDTH} />
      {is3D && <MediaMark kind="panorama" size={w1(32)} />}
    </Press>
  )
}

/** Has the video prepared for playing, and tells by its still whether it is higher than wide. */
const useIsUpright = (address: string) => {
  const [isUpright, setUpright] = useState(false)
  useEffect(() => {
    if (!address) return
    convert_vod_info(address)
    Image.getSize(
      videoShotImg(address),
      (width, height) => setUpright(height > width),
      () => {},
    )
  }, [address])
  return isUpright
}

/** Plays without sound over the cover, and rests while another screen covers the post. */
function InlineVideo(video: Pick<VideoSurfaceProps, 'uri' | 'width' | 'height' | 'fit' | 'onError'>) {
  const [paused, setPaused] = useState(true)
  useWhileInView(() => {
    setPaused(false)
    return () => setPaused(true)
  }, [])
  return (
    <View style={styles.player}>
      <VideoSurface {...video} paused={paused} muted repeat />
    </View>
  )
}

export function NewsDetailVideoBlock({
  source,
  image,
  isInView,
}: {
  source?: string
  image?: string
  isInView?: boolean
}) {
  const uri = toUrl(source)
  const isUpright = useIsUpright(uri)
  const stillHeight = Math.floor((9 * WIDTH) / 16)
  const [height, setHeight] = useState(stillHeight)
  const [isBroken, setBroken] = useState(false)
  useNetworkBack(isBroken, () => setBroken(false))
  if (!source) return null
  return (
    <Press
      guard={2000}
      activeOpacity={1}
      accessibilityLabel="播放视频"
      onPress={() => openPostVideo(source)}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      {image ? (
        <AutoSizeImage source={image} width={WIDTH} />
      ) : (
        <NetImage source={videoShotImg(uri)} width={WIDTH} height={stillHeight} />
      )}
      {isInView && !isBroken ? (
        <InlineVideo
          uri={uri}
          width={WIDTH}
          height={height}
          fit={isUpright ? 'contain' : 'cover'}
          onError={() => setBroken(true)}
        />
      ) : (
        <MediaMark kind="video" size={w1(60)} />
      )}
    </Press>
  )
}

const styles = StyleSheet.create({ player: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } })
