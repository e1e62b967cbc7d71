import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { PlayMark } from '../../component/media/PlayMark'
import { Unplayable } from '../../component/media/Unplayable'
import { VideoSurface } from '../../component/media/VideoSurface'
import { w1 } from '../../component/screenScale'
import { screenSize } from '../../core/native/screenSize'

interface Props {
  uri: string
  paused: boolean
  onPress: () => void
  onLoad: () => void
  onInterrupted: () => void
}

export function RecorderPreview({ onPress, ...video }: Props) {
  const [isBroken, setBroken] = useState(false)
  const { width, height } = screenSize()
  if (isBroken) return <Unplayable width={width} height={height} />
  return (
    <Press guard={0} activeOpacity={1} onPress={onPress} accessibilityLabel="视频">
      <VideoSurface {...video} width={width} height={height} repeat onError={() => setBroken(true)} />
      {video.paused && (
        <View style={styles.centre}>
          <PlayMark size={w1(60)} />
        </View>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
