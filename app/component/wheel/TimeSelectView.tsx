import { StyleSheet, View } from 'react-native'
import { format } from '../../core/utils/dates'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { BigButton } from '../buttons/BigButton'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { capDay, dateColumns, dateOf, dateTexts } from './dateWheels'
import { Wheel } from './Wheel'

export interface TimeSelectViewParams {
  /** Receives the first and the last day. */
  callback: (start: Date, end: Date) => void
  startTime?: Date
  endTime?: Date
}

interface State {
  days: [Date, Date]
  /** Which of the two the wheels turn. */
  turning: 0 | 1
}

const FORMAT = 'YYYY-MM-DD'
const ROW = w1(40)
const names = ['起始日期', '结束日期']

/** Chooses a range of days. */
export default class TimeSelectView extends BaseScreen<TimeSelectViewParams, State> {
  state: State = {
    days: [this.params.startTime ?? new Date(), this.params.endTime ?? new Date()],
    turning: 0,
  }
  private columns = dateColumns(FORMAT)

  private turn = (column: number, index: number) =>
    this.setState(({ days, turning }) => {
      const texts = dateTexts(days[turning], FORMAT)
      texts[column] = this.columns[column][index]
      const day = dateOf(capDay(texts))
      return { days: turning === 0 ? [day, days[1]] : [days[0], day] }
    })

  private confirm = () => {
    const [start, end] = [...this.state.days].sort((one, other) => Number(one) - Number(other))
    this.params.callback?.(start, end)
    this.exitView()
  }

  renderContentView() {
    const { days, turning } = this.state
    const texts = dateTexts(days[turning], FORMAT)
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="选择日期" />
        <View style={styles.card}>
          <View style={styles.days}>
            {days.map((day, i) => (
              <Press
                key={names[i]}
                guard={0}
                accessibilityLabel={names[i]}
                aria-selected={i === turning}
                onPress={() => this.setState({ turning: i as 0 | 1 })}
                style={[styles.day, i === turning && styles.turning]}
              >
                <AppText style={styles.name}>{names[i]}</AppText>
                <AppText style={[type.title, i === turning && styles.chosen]}>{format(day, FORMAT)}</AppText>
              </Press>
            ))}
          </View>
          <View style={styles.wheels}>
            <View style={styles.band} />
            {this.columns.map((entries, column) => (
              <Wheel
                key={`${turning}-${column}`}
                entries={entries}
                chosen={entries.indexOf(texts[column])}
                onChoose={index => this.turn(column, index)}
                rowHeight={ROW}
                loops={column > 0}
              />
            ))}
          </View>
        </View>
        <BigButton label="确定" onPress={this.confirm} />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  card: { margin: w1(12), padding: w1(14), borderRadius: radius.card, backgroundColor: colors.surface },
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
  turning: { borderColor: colors.main, backgroundColor: '#F3F7FF' },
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
    backgroundColor: '#F4F6FA',
  },
})
