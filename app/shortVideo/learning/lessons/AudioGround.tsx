import GraduationCap from 'lucide-react-native/icons/graduation-cap'
import Music from 'lucide-react-native/icons/music'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'
import { useEveryInView } from '../../../core/hooks/lifetime'
import { toSource } from '../../../core/utils/mediaAddress'
import { darkColors } from '../../look'

const FRAMES = 14
const NOTES = [0, 1, 2, 3]

/** The default picture of a lesson. */
export function DefaultLessonPicture({ size }: { size: number }) {
  return (
    <View style={[styles.centre, { width: size, height: size, backgroundColor: colors.main }]}>
      <GraduationCap size={size / 2} color={colors.onMain} strokeWidth={1.4} />
    </View>
  )
}

/** Music notes that circle around the centre. */
function Notes() {
  const [frame, setFrame] = useState(0)
  useEveryInView(200, () => setFrame((frame + 1) % FRAMES))
  return NOTES.map(note => {
    const angle = (2 * Math.PI * (note + frame / FRAMES)) / NOTES.length
    const transform = [{ translateX: w1(88) * Math.cos(angle) }, { translateY: w1(88) * Math.sin(angle) }]
    return (
      <View key={note} style={[styles.note, { transform }]}>
        <Music size={w1(22)} color={colors.onMain} />
      </View>
    )
  })
}

interface Props {
  width: number
  height: number
  picture?: string
  paused: boolean
}

/** The background of the player for audio lessons. */
export function AudioGround({ width, height, picture, paused }: Props) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.centre, styles.ground]}>
      {picture ? <NetImage source={toSource(picture)} width={width} height={height} /> : null}
      {picture ? <View style={styles.shade} /> : null}
      {!paused && <Notes />}
      {!paused && !picture && (
        <View style={styles.disc}>
          <DefaultLessonPicture size={w1(128)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: darkColors.film },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: darkColors.haze },
  centre: { alignItems: 'center', justifyContent: 'center' },
  note: { position: 'absolute' },
  disc: { borderRadius: radius.pill, borderWidth: 1, borderColor: colors.onMain, overflow: 'hidden' },
})
