import { useEffect, useState } from 'react'
import { Image, View } from 'react-native'
import { mediaHoc } from '../../component/media/mediaHoc'
import { NetImage } from '../../component/media/NetImage'
import { screenSize } from '../../core/native/screenSize'
import { resizeImg } from '../../core/utils/mediaAddress'

/** The cover of a video in its own proportions. It is square until they are known. */
export const VideoCoverImage = mediaHoc(function VideoCoverImage({
  source,
  width = screenSize().width,
}: {
  source: string
  width?: number
}) {
  const [ratio, setRatio] = useState(1)
  // Hidden until the picture has loaded, because its grey placeholder would flash in the black feed.
  const [isLoaded, setLoaded] = useState(false)
  useEffect(() => {
    if (!source) return
    Image.getSize(
      resizeImg(source, 16),
      (across, down) => setRatio(down / across || 1),
      () => setRatio(1),
    )
  }, [source])
  if (!source) return null
  const height = Math.floor(width * ratio)
  return (
    <View collapsable={false} style={{ opacity: isLoaded ? 1 : 0 }}>
      <NetImage
        source={{ uri: source }}
        width={width}
        height={height}
        thumbnailRatio={0.5}
        quality={60}
        onFinish={() => setLoaded(true)}
      />
    </View>
  )
})
