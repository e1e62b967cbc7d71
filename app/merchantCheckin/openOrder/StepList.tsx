import { StyleSheet, View } from 'react-native'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { PayStepInfo } from '../../core/types/fees'
import { format } from '../../core/utils/dates'
import { stepState, yuan } from '../fees/feeRules'

const TITLES = { completed: '已完成支付', current: '请完成支付', waiting: '等待支付' }
/** The line and the dots of steps that are still to come. */
const pendingColor = '#DCDFE4'

/** The steps of an order, joined by a line that is dark down to the current one. */
export function StepList({ order: { stepList, stepIndex, steps } }: { order: PayStepInfo }) {
  const line = (isDrawn: boolean, isDark: boolean) => (
    <View style={[styles.line, isDrawn && { backgroundColor: isDark ? colors.main : pendingColor }]} />
  )
  return stepList.map((step, place) => {
    const state = stepState(step, stepIndex)
    if (!state) return null
    const color = { completed: colors.title, current: colors.onMain, waiting: colors.hint }[state]
    const paidAt = step.modifiedTime ? format(step.modifiedTime, 'MM-DD HH:mm') : ''
    const note = { completed: paidAt, current: '请完成支付', waiting: '前置支付未完成' }[state]
    return (
      <View key={step.step} style={styles.row}>
        <View style={styles.marker}>
          {line(place > 0, place + 1 <= stepIndex)}
          {state === 'completed' ? (
            <SelectedMark size={w1(16)} />
          ) : (
            <View style={[styles.dot, state === 'current' && styles.current]} />
          )}
          {line(place < stepList.length - 1, place + 1 < stepIndex)}
        </View>
        <View style={[styles.card, state === 'current' && styles.current]}>
          <View style={styles.head}>
            <AppText style={[type.strong, { color }]}>
              {TITLES[state] + (steps ? `(${step.step}/${steps})` : '')}
            </AppText>
            {Boolean(step.fee) && <AppText style={[type.strong, { color }]}>{yuan(step.fee)}</AppText>}
          </View>
          <AppText style={[type.note, { color }]}>{note}</AppText>
        </View>
      </View>
    )
  })
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12) },
  marker: { width: w1(16), alignItems: 'center' },
  line: { flex: 1, width: 2 },
  dot: { width: w1(10), height: w1(10), borderRadius: radius.pill, backgroundColor: pendingColor },
  current: { backgroundColor: colors.main },
  card: {
    flex: 1,
    marginVertical: w1(6),
    padding: w1(12),
    gap: w1(4),
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
})
