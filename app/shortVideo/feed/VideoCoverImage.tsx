import { useState } from 'react'
import { View } from 'react-native'
import { mediaHoc } from '../../component/media/mediaHoc'
import { NetImage } from '../../component/media/NetImage'
import { useAspectRatio } from '../../component/media/useAspectRatio'
import { screenSize } from '../../core/native/screenSize'
import { fillsScreen } from './feedVideo'

/** The cover of a video, as large as the video itself. It is square until its proportions are known. */
export const VideoCoverImage = mediaHoc(function VideoCoverImage({
  source,
  width = screenSize().width,
  pageHeight,
}: {
  source: string
  width?: number
  pageHeight: number
}) {
  const ratio = useAspectRatio(source) || 1
  // Hidden until the picture has loaded, because its grey placeholder would flash in the black feed.
  const [isLoaded, setLoaded] = useState(false)
  if (!source) return null
  return (
    <View collapsable={false} style={{ opacity: isLoaded ? 1 : 0 }}>
      <NetImage
        source={{ uri: source }}
        width={width}
        height={fillsScreen(width / pageHeight, ratio) ? pageHeight : Math.floor(width / ratio)}
        thumbnailRatio={0.5}
        quality={60}
        onFinish={() => setLoaded(true)}
      />
    </View>
  )
})
