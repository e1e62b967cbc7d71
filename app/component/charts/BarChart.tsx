import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Line, Path } from 'react-native-svg'
import { Press } from '../buttons/Press'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'
import { barGeometry } from './barGeometry'

export const SERIES_COLORS = [colors.main, colors.mainLight]

interface Props {
  labels: string[]
  /** One or two series. */
  series: { name?: string; values: number[] }[]
  width: number
  height: number
  /** The values are counts. */
  whole?: boolean
}

const LABEL_WIDTH = 48
/** The widest that a bar gets. */
const BAR_WIDTH = 10

const roundedTop = ({ x, y, width, height }: Record<'x' | 'y' | 'width' | 'height', number>) => {
  const r = Math.min(2, width / 2, height)
  return `M${x} ${y + height}V${y + r}q0 ${-r} ${r} ${-r}H${x + width - r}q${r} 0 ${r} ${r}V${y + height}Z`
}

/** Bars over a row of days. A tap on a day shows its values. */
export function BarChart({ labels, series, width, height, whole }: Props) {
  const [chosen, setChosen] = useState<number>()
  const values = series.map(one => one.values)
  const { left, right, floor, slot, marks, days } = barGeometry({
    labels,
    values,
    width,
    height,
    barWidth: BAR_WIDTH,
    whole,
  })
  const textOf = (place: number) =>
    [labels[place], ...series.map(({ name, values }) => `${name ?? ''} ${values[place] ?? 0}`.trim())].join(
      '，',
    )
  return (
    <View style={{ width, height }}>
      <Svg width={width} height={height}>
        {marks.map(({ value, y }) => (
          <Line
            key={value}
            x1={left}
            x2={right}
            y1={y}
            y2={y}
            stroke={value ? colors.line : colors.hint}
            strokeDasharray={value ? '4 3' : undefined}
          />
        ))}
        {days.flatMap(({ bars }, place) =>
          bars.map((bar, index) => (
            <Path key={`${place} ${index}`} d={roundedTop(bar)} fill={SERIES_COLORS[index]} />
          )),
        )}
      </Svg>
      {marks.map(({ value, y }) => (
        <AppText key={value} style={[styles.mark, { top: y - 7, width: left - 6 }]}>
          {value}
        </AppText>
      ))}
      {days.map(
        ({ label, center, isLabelled }, place) =>
          isLabelled && (
            <AppText key={place} style={[styles.label, { top: floor + 5, left: center - LABEL_WIDTH / 2 }]}>
              {label}
            </AppText>
          ),
      )}
      <View style={[styles.days, { left, height: floor }]}>
        {days.map((_, place) => (
          <Press
            key={place}
            guard={0}
            accessibilityLabel={textOf(place)}
            onPress={() => setChosen(place === chosen ? undefined : place)}
            style={[{ width: slot }, place === chosen && styles.chosen]}
          />
        ))}
      </View>
      {chosen !== undefined && chosen < days.length && (
        <View style={[styles.tip, days[chosen].center < width / 2 ? { right: width - right } : { left }]}>
          <AppText style={styles.tipText}>{textOf(chosen)}</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  mark: { ...type.tiny, position: 'absolute', textAlign: 'right' },
  label: { ...type.tiny, position: 'absolute', width: LABEL_WIDTH, textAlign: 'center' },
  days: { position: 'absolute', top: 0, flexDirection: 'row' },
  chosen: { backgroundColor: colors.mainSoft },
  tip: {
    position: 'absolute',
    top: 4,
    padding: 6,
    borderRadius: radius.tag,
    backgroundColor: `${colors.title}CC`,
    pointerEvents: 'none',
  },
  tipText: { ...type.note, color: colors.onMain },
})
