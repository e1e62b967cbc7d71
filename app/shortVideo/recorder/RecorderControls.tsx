import Images from 'lucide-react-native/icons/images'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { radius } from '../../component/theme'
import { IconCaption, RoundIcon } from '../IconAction'
import { darkColors, onFilm } from '../look'

const SIZE = w1(76)
const RING = { cx: 38, cy: 38, r: 35, strokeWidth: 5, fill: 'none' }
const ROUND = 2 * Math.PI * RING.r

interface IdleProps {
  thumbnail: string | null
  /** Undefined while the camera is not ready. */
  onRecord?: () => void
  onAlbum: () => void
}

export function IdleControls({ thumbnail, onRecord, onAlbum }: IdleProps) {
  return (
    <View style={styles.bar}>
      <Press onPress={onRecord} accessibilityLabel="录制" style={[styles.button, styles.rim]}>
        <View style={[styles.dot, !onRecord && styles.off]} />
      </Press>
      <Press onPress={onAlbum} guard={2000} style={styles.album}>
        {thumbnail ? (
          <NetImage source={thumbnail} width={w1(40)} height={w1(40)} borderRadius={radius.control} />
        ) : (
          <RoundIcon icon={Images} />
        )}
        <IconCaption>相册</IconCaption>
      </Press>
    </View>
  )
}

/** The button that stops a recording, with a ring around it. `progress` runs from 0 to 1. */
export function StopButton({
  seconds,
  progress,
  onStop,
}: {
  seconds: number
  progress: number
  onStop: () => void
}) {
  return (
    <View style={styles.bar}>
      <AppText style={styles.seconds}>{`${seconds}秒`}</AppText>
      <Press onPress={onStop} accessibilityLabel="停止" style={styles.button}>
        <Svg width={SIZE} height={SIZE} viewBox="0 0 76 76" style={styles.ring}>
          <Circle {...RING} stroke={darkColors.muted} />
          <Circle {...RING} stroke={darkColors.accent} strokeDasharray={[ROUND * progress, ROUND]} />
        </Svg>
        <View style={styles.square} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { position: 'absolute', left: 0, right: 0, bottom: w1(96), alignItems: 'center' },
  button: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  rim: { borderRadius: radius.pill, borderWidth: 4, borderColor: darkColors.text },
  dot: { width: w1(60), height: w1(60), borderRadius: radius.pill, backgroundColor: darkColors.accent },
  off: { opacity: 0.3 },
  album: { position: 'absolute', right: w1(52), bottom: w1(4), alignItems: 'center' },
  ring: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  square: { width: w1(28), height: w1(28), borderRadius: radius.tag, backgroundColor: darkColors.accent },
  seconds: { ...onFilm, marginBottom: w1(10), fontSize: 16 },
})
