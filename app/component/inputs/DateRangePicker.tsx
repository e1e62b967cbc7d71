import CalendarDays from 'lucide-react-native/icons/calendar-days'
import CircleX from 'lucide-react-native/icons/circle-x'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { openFor } from '../../core/routing/openFor'
import { format } from '../../core/utils/dates'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, pageMargin, radius, type } from '../theme'

interface Props {
  /** The first and the last day at first. */
  startTime?: Date
  endTime?: Date
  /** Called without days when the range was cleared. */
  onChange: (start?: Date, end?: Date) => void
}

const day = (date: Date | undefined, otherwise: string) => (date ? format(date, 'YYYY-MM-DD') : otherwise)

/** A bar with the first and the last day of a list. A tap opens the screen that changes them, the cross takes them away. */
export function DateRangePicker({ startTime, endTime, onChange }: Props) {
  const [{ start, end }, setRange] = useState({ start: startTime, end: endTime })
  const settle = (first?: Date, last?: Date) => {
    onChange(first, last)
    setRange({ start: first, end: last })
  }
  const choose = async () => {
    const days = await openFor('TimeSelectView', { startTime: start, endTime: end })
    if (days) settle(days.start, days.end)
  }
  return (
    <View style={styles.frame}>
      <Press guard={2000} onPress={choose} style={styles.bar}>
        <CalendarDays size={w1(15)} color={colors.main} />
        <AppText trim={false} style={[styles.text, start && styles.chosen]}>
          {`${day(start, '起始日期')} 至 ${day(end, '结束日期')}`}
        </AppText>
      </Press>
      {start && (
        <Press onPress={() => settle()} accessibilityLabel="清除日期" style={styles.clear}>
          <CircleX size={w1(16)} color={colors.hint} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { marginTop: w1(10), marginHorizontal: pageMargin },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    height: w1(40),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  clear: { position: 'absolute', right: 0, padding: w1(12) },
  text: { ...type.body, color: colors.muted },
  chosen: { color: colors.title },
})
