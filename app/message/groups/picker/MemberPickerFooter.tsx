import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { PageFoot } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'

export function SelectAll({
  selected,
  label = '全选',
  onPress,
}: {
  selected: boolean
  label?: string
  onPress: () => void
}) {
  return (
    <Press
      guard={2000}
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={onPress}
      style={styles.all}
    >
      <SelectedMark size={w1(20)} selected={selected} />
      <AppText style={type.body}>{label}</AppText>
    </Press>
  )
}

interface Props {
  isAllChosen?: boolean
  hasChosen?: boolean
  selectedText?: string
  onToggleAll: () => void
  onPress: () => void
  title?: string
  /** Null hides the number of people. */
  peopleNumber?: number | null
  /** A grey button to the left of the main one. */
  second?: { title: string; onPress: () => void }
}

/** The bottom bar of a picker. Its button is pale while nobody is chosen, but can still be pressed. */
export function MemberPickerFooter(props: Props): ReactNode {
  const { isAllChosen = false, hasChosen = false, title = '邀请成员', peopleNumber = 0, second } = props
  return (
    <PageFoot style={styles.bar}>
      <SelectAll selected={isAllChosen} label={props.selectedText} onPress={props.onToggleAll} />
      <AppText style={styles.count}>{peopleNumber === null ? '' : `共计${peopleNumber}人`}</AppText>
      <View style={styles.buttons}>
        {second && (
          <Press once readsForm guard={2000} onPress={second.onPress} style={[styles.button, styles.second]}>
            <AppText style={type.body}>{second.title}</AppText>
          </Press>
        )}
        <Press
          once
          readsForm
          guard={2000}
          onPress={props.onPress}
          style={[styles.button, !isAllChosen && !hasChosen && styles.pale]}
        >
          <AppText style={styles.label}>{title}</AppText>
        </Press>
      </View>
    </PageFoot>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: w1(64), paddingRight: w1(16) },
  all: { flexDirection: 'row', alignItems: 'center', gap: w1(8), height: w1(44), paddingHorizontal: w1(16) },
  count: { ...type.body, flex: 1, color: colors.muted },
  buttons: { flexDirection: 'row', borderRadius: radius.pill, overflow: 'hidden' },
  button: {
    height: w1(40),
    justifyContent: 'center',
    paddingHorizontal: w1(24),
    backgroundColor: colors.main,
  },
  pale: { backgroundColor: `${colors.main}66` },
  second: { backgroundColor: colors.line },
  label: { ...type.strong, color: colors.onMain },
})
