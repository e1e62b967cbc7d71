import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { toSource } from '../../core/utils/mediaAddress'
import type { HelpQuestion, HelpType } from './calls'

interface Props {
  data: HelpType
  /** The first questions of the type. The screen keeps them, because the list recycles its cards. */
  preview?: HelpQuestion[]
  askPreview: (code: string) => void
  onPress: (type: HelpType) => void
}

/** A type of the second level with its first questions. */
export function HelpTypeCard({ data, preview, askPreview, onPress }: Props) {
  const ask = useEffectEvent(askPreview)
  // A preview that failed is asked for again only with a new record of the type.
  useEffect(() => {
    if (!preview) ask(data.code)
  }, [preview, data])
  return (
    <Press data={data} onPress={onPress} style={styles.card}>
      <View style={styles.side}>
        <NetImage source={toSource(data.icon)} width={w1(30)} height={w1(30)} borderRadius={radius.control} />
        <View style={styles.name}>
          <AppText style={type.note}>{data.typeName || '数据异常'}</AppText>
          <ChevronRightIcon stroke={colors.hint} width={6} height={10} />
        </View>
      </View>
      <View style={styles.questions}>
        {preview?.map(({ id, title }) => (
          <AppText key={id} numberOfLines={1} style={styles.question}>
            {title}
          </AppText>
        ))}
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  card: {
    height: w1(112),
    flexDirection: 'row',
    marginTop: w1(10),
    paddingVertical: w1(14),
    backgroundColor: colors.surface,
  },
  side: {
    width: w1(104),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    borderRightWidth: 1,
    borderColor: colors.line,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  questions: { flex: 1, justifyContent: 'center', gap: w1(10), paddingHorizontal: w1(16) },
  question: { ...type.body, color: colors.text },
})
