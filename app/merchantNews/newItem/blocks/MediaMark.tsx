import Rotate3d from 'lucide-react-native/icons/rotate-3d'
import { StyleSheet, View } from 'react-native'
import { PlayMark } from '../../../component/media/PlayMark'
import { colors, radius } from '../../../component/theme'

/** Lies over the middle of a cover, and tells a video or a panorama from a picture. */
export function MediaMark({ kind, size }: { kind: 'video' | 'panorama'; size: number }) {
  return (
    <View style={styles.layer}>
      {kind === 'video' ? (
        <PlayMark size={size} />
      ) : (
        <View style={[styles.disc, { width: size, height: size }]}>
          <Rotate3d size={size * 0.6} color={colors.onMain} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.mask,
  },
})
