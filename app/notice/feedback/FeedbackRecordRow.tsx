import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../component/theme'
import { format } from '../../core/utils/dates'
import type { FeedbackRecord } from './calls'
import { feedbackState } from './feedbackFacts'

export function FeedbackRecordRow({
  data,
  onPress,
}: {
  data: FeedbackRecord
  onPress: (data: FeedbackRecord) => void
}) {
  const state = feedbackState(data)
  return (
    <Press data={data} onPress={onPress} style={styles.row}>
      <AppText numberOfLines={2} style={type.body}>
        {data.content}
      </AppText>
      <View style={styles.facts}>
        <AppText style={styles.badge}>{data.typeName}</AppText>
        {state && <AppText style={[type.note, { color: state.color }]}>{state.text}</AppText>}
        <AppText style={styles.time}>{format(data.createTime, 'YYYY年MM月DD日')}</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(88),
    justifyContent: 'center',
    gap: w1(8),
    marginTop: w1(10),
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  facts: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  badge: {
    ...type.tiny,
    paddingHorizontal: w1(4),
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.tag,
    color: colors.main,
  },
  time: { ...type.note, flex: 1, textAlign: 'right', color: colors.hint },
})
