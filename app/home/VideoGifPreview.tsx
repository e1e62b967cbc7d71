import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { ImageSurface } from '../component/media/ImageSurface'
import { NetImage } from '../component/media/NetImage'
import { PlayMark } from '../component/media/PlayMark'
import { w1 } from '../component/screenScale'
import { mediaCalls } from '../core/calls/media'
import { service } from '../core/service'
import { videoShotImg } from '../core/utils/mediaAddress'

const { convert_vod_info } = service(mediaCalls)

/** Pixels. A larger moving picture slows the list down. */
const TOO_LARGE = 1080

interface Props {
  /** Address of the video. */
  url?: string
  width?: number
  height?: number
  /** Whether the preview moves. */
  bPlay?: boolean
}

/** The address of the moving picture, once it is known to be small enough. */
function useMovingPicture(url: string) {
  const [picture, setPicture] = useState<string | null>(null)
  useEffect(() => {
    let isPresent = true
    setPicture(null)
    const load = async () => {
      const { success, data } = await convert_vod_info(url)
      const moving = success && data?.gifUri
      if (!moving) return
      const accept = (width: number, height: number) => {
        if (isPresent && Math.max(width, height) < TOO_LARGE) setPicture(moving)
      }
      Image.getSize(moving, accept, () => {})
    }
    if (url) load()
    return () => {
      isPresent = false
    }
  }, [url])
  return picture
}

/** A still of a video, or its moving picture while `bPlay` is set. */
export function VideoGifPreview({ url = '', width = 100, height = 100, bPlay = false }: Props) {
  const picture = useMovingPicture(url)
  if (!url) return null
  return (
    <View style={{ width, height }}>
      <NetImage source={{ uri: videoShotImg(url) }} width={width} height={height} thumbnailRatio={0.9} />
      {picture && bPlay ? (
        <View style={StyleSheet.absoluteFill}>
          <ImageSurface uri={picture} width={width} height={height} />
        </View>
      ) : (
        <View style={styles.mark}>
          <PlayMark size={w1(16)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ mark: { position: 'absolute', top: w1(6), left: w1(6) } })
