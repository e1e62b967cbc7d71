import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useEveryInView } from '../../core/hooks/lifetime'
import { getEndTimeSrt } from '../../core/utils/dates'
import { DetailCard } from './DetailCard'

/** The time left until an order is written off by itself. */
export function OrderAutoWriteOffBlock({ time }: { time?: number }) {
  const [text, setText] = useState(() => getEndTimeSrt(time).strEndTime)
  useEveryInView(1000, () => setText(getEndTimeSrt(time).strEndTime))
  return (
    <DetailCard>
      <AppText style={styles.label}>核销时间截止日期到后自动核销</AppText>
      <AppText style={styles.time}>{text}</AppText>
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  label: { ...type.note, textAlign: 'center', color: colors.muted },
  time: { ...type.title, textAlign: 'center', fontVariant: ['tabular-nums'], color: colors.main },
})
