import { StyleSheet, View } from 'react-native'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { NetImage } from './NetImage'
import { PlayMark } from './PlayMark'

interface Props {
  address: string
  /** A cover of its own; else a still of the video. */
  image?: string
  width: number
  height: number
  borderRadius?: number
}

/** A video at rest. */
export function VideoCover({ address, image, ...box }: Props) {
  return (
    <View style={[box, styles.ground]}>
      <NetImage {...box} source={{ uri: image || videoShotImg(address) }} resizeMode="contain" />
      <View style={styles.mark}>
        <PlayMark size={w1(30)} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.line, overflow: 'hidden' },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
