import Share from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { LearningItem } from '../../core/types/learning'
import { toSource } from '../../core/utils/mediaAddress'
import { countLabel, isLesson, titleOf } from './learningItems'
import { MediaMark } from './MediaMark'

interface Props {
  data?: LearningItem
  onPress: (item: LearningItem) => void
  onPressShare: (item: LearningItem) => void
}

export function LearningItemRow({ data, onPress, onPressShare }: Props) {
  if (!data) return null
  return (
    <View testID="learning-item" style={styles.card}>
      <Press data={data} onPress={onPress} activeOpacity={0.9} style={styles.body}>
        <View style={styles.picture}>
          {Boolean(data.icon) && (
            <NetImage
              source={toSource(data.icon)}
              width={w1(90)}
              height={w1(90)}
              borderRadius={radius.control}
            />
          )}
          {isLesson(data) && (
            <View style={styles.mark}>
              <MediaMark isAudio={data.media === 'audio'} size={w1(20)} />
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.title}>
            {titleOf(data)}
          </AppText>
          <AppText numberOfLines={2} style={styles.summary}>
            {data.context}
          </AppText>
          <AppText style={styles.small}>{countLabel(data)}</AppText>
        </View>
      </Press>
      <Press data={data} onPress={onPressShare} style={styles.share}>
        <Share size={w1(14)} color={colors.hint} />
        <AppText style={styles.small}>分享</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(343),
    height: w1(114),
    marginBottom: w1(10),
    alignSelf: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  body: { flex: 1, flexDirection: 'row', gap: w1(12), padding: w1(12) },
  picture: { width: w1(90), height: w1(90) },
  mark: { position: 'absolute', top: w1(4), right: w1(4) },
  texts: { flex: 1, justifyContent: 'space-between' },
  summary: { ...type.note, lineHeight: 18, color: colors.muted },
  small: { ...type.note, color: colors.hint },
  share: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(4),
    padding: w1(12),
  },
})
