import Headphones from 'lucide-react-native/icons/headphones'
import { StyleSheet, View } from 'react-native'
import { PlayMark } from '../../component/media/PlayMark'
import { colors, radius } from '../../component/theme'

/** An icon on a lesson's picture that tells audio from video. */
export function MediaMark({ isAudio, size }: { isAudio: boolean; size: number }) {
  if (!isAudio) return <PlayMark size={size} />
  return (
    <View style={[styles.disc, { width: size, height: size }]}>
      <Headphones size={size * 0.6} color={colors.onMain} />
    </View>
  )
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.mask,
  },
})
