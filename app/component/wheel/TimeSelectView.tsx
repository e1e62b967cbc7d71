import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useReply } from '../../core/hooks/useReply'
import { format } from '../../core/utils/dates'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { BigButton } from '../buttons/BigButton'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, pageMargin, radius, type } from '../theme'
import { capDay, dateColumns, dateOf, dateTexts } from './dateWheels'
import { Wheel } from './Wheel'

/** The first and the last day. */
export interface DayRange {
  start: Date
  end: Date
}

export interface TimeSelectViewParams {
  startTime?: Date
  endTime?: Date
}

const FORMAT = 'YYYY-MM-DD'
const COLUMNS = dateColumns(FORMAT)
const ROW = w1(40)
const names = ['起始日期', '结束日期']

/** Chooses a range of days, and answers it. */
export default function TimeSelectView({ startTime, endTime }: TimeSelectViewParams) {
  const reply = useReply<'TimeSelectView'>()
  const [days, setDays] = useState(() => [startTime ?? new Date(), endTime ?? new Date()])
  /** Index of the day that the wheels change. */
  const [turning, setTurning] = useState(0)
  const texts = dateTexts(days[turning], FORMAT)

  const turn = (column: number, index: number) =>
    setDays(now => {
      const changed = dateTexts(now[turning], FORMAT)
      changed[column] = COLUMNS[column][index]
      return now.map((day, i) => (i === turning ? dateOf(capDay(changed)) : day))
    })

  const confirm = () => {
    const [start, end] = [...days].sort((one, other) => Number(one) - Number(other))
    reply({ start, end })
  }

  return (
    <View style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView="选择日期" />
      <View style={styles.card}>
        <View style={styles.days}>
          {days.map((day, i) => (
            <Press
              key={names[i]}
              guard={0}
              aria-selected={i === turning}
              onPress={() => setTurning(i)}
              style={[styles.day, i === turning && styles.turning]}
            >
              <AppText style={styles.name}>{names[i]}</AppText>
              <AppText style={[type.title, i === turning && styles.chosen]}>{format(day, FORMAT)}</AppText>
            </Press>
          ))}
        </View>
        <View style={styles.wheels}>
          <View style={styles.band} />
          {COLUMNS.map((entries, column) => (
            <Wheel
              key={`${turning}-${column}`}
              entries={entries}
              chosen={entries.indexOf(texts[column])}
              onChoose={index => turn(column, index)}
              rowHeight={ROW}
              loops={column > 0}
            />
          ))}
        </View>
      </View>
      <BigButton label="确定" onPress={confirm} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  card: {
    marginVertical: w1(12),
    marginHorizontal: pageMargin,
    padding: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  days: { flexDirection: 'row', gap: w1(12) },
  day: {
    flex: 1,
    alignItems: 'center',
    gap: w1(4),
    paddingVertical: w1(10),
    borderWidth: 1,
    borderRadius: radius.control,
    borderColor: colors.line,
  },
  turning: { borderColor: colors.main, backgroundColor: colors.mainSoft },
  name: { ...type.note, color: colors.muted },
  chosen: { color: colors.main },
  wheels: { flexDirection: 'row', marginTop: w1(12) },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: ROW * 3,
    height: ROW,
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
