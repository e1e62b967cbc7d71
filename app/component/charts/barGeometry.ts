export interface ChartInput {
  labels: string[]
  /** One list of values for each series. */
  values: number[][]
  width: number
  height: number
  /** The widest that a bar may be. */
  barWidth: number
  /** The values are counts: the axis has whole steps. */
  whole?: boolean
}

const MOST_STEPS = 5
const [TOP, BOTTOM, RIGHT] = [10, 24, 16]
/** Width of a character of an axis label, and the gap between two labels, in points. */
const [LETTER, GAP] = [6, 8]
/** Points. A value above zero always shows a bar. */
const LOWEST_BAR = 1

const exact = (value: number) => Number(value.toPrecision(12))

/** The marks of an axis from 0 that reaches the highest value, in steps of 1, 2 or 5 times a power of ten. */
export const axisOf = (highest: number, whole = false): number[] => {
  const top = highest > 0 ? highest : 4
  const least = Math.max(top / MOST_STEPS, whole ? 1 : 0.01)
  const power = 10 ** Math.floor(Math.log10(least))
  const step = [1, 2, 5, 10].map(factor => exact(factor * power)).find(one => one >= exact(least))!
  return Array.from({ length: Math.ceil(exact(top / step)) + 1 }, (_, place) => exact(place * step))
}

/** The positions of bars, labels and marks, in points from the top left corner of the chart. */
export const barGeometry = ({ labels, values, width, height, barWidth, whole }: ChartInput) => {
  const axis = axisOf(Math.max(0, ...values.flat()), whole)
  const top = axis.at(-1)!
  const left = Math.max(...axis.map(mark => String(mark).length)) * LETTER + GAP * 2
  const [right, floor] = [width - RIGHT, height - BOTTOM]
  const heightOf = (value: number) => (value / top) * (floor - TOP)
  const slot = (right - left) / Math.max(1, labels.length)
  const bar = Math.min(barWidth, (slot * 0.7) / Math.max(1, values.length))
  const every = Math.ceil((Math.max(0, ...labels.map(label => label.length)) * LETTER + GAP) / slot)
  return {
    left,
    right,
    floor,
    slot,
    marks: axis.map(value => ({ value, y: floor - heightOf(value) })),
    days: labels.map((label, place) => {
      const center = left + slot * (place + 0.5)
      const bars = values.map((series, index) => {
        const tall = series[place] > 0 ? Math.max(LOWEST_BAR, heightOf(series[place])) : 0
        return { x: center + (index - values.length / 2) * bar, y: floor - tall, width: bar, height: tall }
      })
      // Counted from the end, so that the latest day always has its label.
      return { label, center, bars, isLabelled: (labels.length - 1 - place) % every === 0 }
    }),
  }
}
