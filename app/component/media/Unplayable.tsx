import { View } from 'react-native'
import { AppText } from '../text/AppText'

/** Stands where a video cannot be played. */
export function Unplayable({ width, height }: { width: number; height: number }) {
  return (
    <View
      style={{
        width,
        height,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: 'rgba(102,102,102,0.2)',
      }}
    >
      <AppText style={{ color: '#A0A0A0' }}>无法播放此视频</AppText>
    </View>
  )
}
