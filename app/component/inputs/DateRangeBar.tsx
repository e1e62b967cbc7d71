import CalendarDays from 'lucide-react-native/icons/calendar-days'
import CircleX from 'lucide-react-native/icons/circle-x'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { openFor } from '../../core/routing/openFor'
import { dayDate, dayText, format } from '../../core/utils/dates'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

type Day = string | number | Date | null | undefined

interface Props {
  startTime?: Day
  endTime?: Day
  fontSize?: number
  tintColor?: string
  /** The midnights of the first and the last day in epoch milliseconds; two nulls when the span was cleared. */
  onChange: (start: number | null, end: number | null) => void
}

const spanOf = (start: Day, end: Day) =>
  start && end ? [start, end].map(day => dayDate(dayText(day))) : null

/** A small `DateRangePicker` for the header of a list. */
export function DateRangeBar({
  startTime,
  endTime,
  fontSize = 12,
  tintColor = colors.hint,
  onChange,
}: Props) {
  const [span, setSpan] = useState(() => spanOf(startTime, endTime))
  useEffect(() => setSpan(spanOf(startTime, endTime)), [startTime, endTime])
  const settle = (start?: Date, end?: Date) => {
    const chosen = spanOf(start, end)
    setSpan(chosen)
    onChange(chosen?.[0].getTime() ?? null, chosen?.[1].getTime() ?? null)
  }
  const choose = async () => {
    const days = await openFor('TimeSelectView', { startTime: span?.[0], endTime: span?.[1] })
    if (days) settle(days.start, days.end)
  }
  return (
    <View style={styles.row}>
      <Press onPress={choose} hitSlop={8} style={styles.row}>
        <CalendarDays size={fontSize + 2} color={tintColor} />
        <AppText style={{ fontSize, color: tintColor }}>
          {span ? span.map(day => format(day, 'YYYY.MM.DD')).join('-') : '选择日期'}
        </AppText>
      </Press>
      {span && (
        <Press onPress={() => settle()} hitSlop={8} accessibilityLabel="清除日期">
          <CircleX size={fontSize + 2} color={tintColor} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: w1(5) } })
