import { StyleSheet, View } from 'react-native'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'
import { colors } from '../theme'
import { NetImage } from './NetImage'
import { PlayMark } from './PlayMark'

interface Props {
  address: string
  /** Address of a cover; without it a frame of the video shows. */
  image?: string
  width: number
  height: number
  borderRadius?: number
}

/** The cover of a video with a play sign. */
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
