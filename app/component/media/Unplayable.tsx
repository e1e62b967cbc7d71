import { View } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const groundColor = '#66666633'

/** Stands where a video cannot be played. */
export function Unplayable({ width, height }: { width: number; height: number }) {
  return (
    <View
      style={{
        width,
        height,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: groundColor,
      }}
    >
      <AppText style={{ color: colors.hint }}>无法播放此视频</AppText>
    </View>
  )
}
