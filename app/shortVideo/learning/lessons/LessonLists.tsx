import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { LessonRecord } from '../../../core/calls/documents'
import { isAudio, isVideo, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import { MediaMark } from '../MediaMark'
import { DefaultLessonPicture } from './AudioGround'

interface Props {
  heading: string
  lessons: readonly LessonRecord[]
  onPress: (lesson: LessonRecord) => void
}

const playable = (lessons: Props['lessons']) => lessons.filter(({ url }) => isAudio(url) || isVideo(url))

function LessonPicture({ lesson: { url, icon }, size }: { lesson: LessonRecord; size: number }) {
  const uri = isAudio(url) ? icon : videoShotImg(toUrl(url))
  return (
    <View style={styles.picture}>
      {uri ? <NetImage source={{ uri }} width={size} height={size} /> : <DefaultLessonPicture size={size} />}
    </View>
  )
}

export function RecommendedLessons({ heading, lessons, onPress }: Props) {
  if (!lessons.length) return null
  return (
    <View>
      <AppText style={styles.heading}>{heading}</AppText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {playable(lessons).map(lesson => (
          <Press key={lesson.id} data={lesson} onPress={onPress} style={styles.card}>
            <LessonPicture lesson={lesson} size={w1(50)} />
            <AppText numberOfLines={2} style={[type.note, styles.fill]}>
              {lesson.title}
            </AppText>
          </Press>
        ))}
      </ScrollView>
    </View>
  )
}

export function RelatedLessons({ heading, lessons, onPress }: Props) {
  if (!lessons.length) return null
  return (
    <View>
      <AppText style={styles.heading}>{heading}</AppText>
      {playable(lessons).map(lesson => {
        const isHeard = isAudio(lesson.url)
        return (
          <Press key={lesson.id} testID="related-lesson" data={lesson} onPress={onPress} style={styles.row}>
            <View>
              <LessonPicture lesson={lesson} size={w1(90)} />
              <View style={styles.mark}>
                <MediaMark isAudio={isHeard} size={w1(isHeard ? 30 : 60)} />
              </View>
            </View>
            <View style={styles.fill}>
              <AppText numberOfLines={isHeard ? 4 : 3} style={type.body}>
                {lesson.title}
              </AppText>
              {Boolean(lesson.duration) && <AppText style={styles.duration}>{lesson.duration}</AppText>}
            </View>
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  heading: { ...type.title, margin: w1(16), marginBottom: w1(12) },
  picture: { borderRadius: radius.control, overflow: 'hidden' },
  strip: { gap: w1(10), paddingHorizontal: w1(16) },
  card: {
    width: w1(155),
    height: w1(60),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    padding: w1(5),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  row: { flexDirection: 'row', gap: w1(12), marginHorizontal: pageMargin, marginBottom: w1(16) },
  mark: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  duration: { ...type.note, marginTop: w1(8), color: colors.hint },
})
