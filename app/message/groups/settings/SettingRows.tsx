import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { Children, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'

/** A section of rows with a grey gap above. Without rows it renders nothing. */
export function SettingSection({ children }: { children: ReactNode }) {
  return Children.toArray(children).length ? <View style={styles.section}>{children}</View> : null
}

export function LinkRow({ title, value, onPress }: { title: string; value?: string; onPress: () => void }) {
  return (
    <Press once onPress={onPress} style={styles.row}>
      <AppText style={type.body}>{title}</AppText>
      <AppText numberOfLines={1} style={styles.value}>
        {value}
      </AppText>
      <ChevronRight size={w1(16)} color={colors.hint} />
    </Press>
  )
}

export function ChoiceRow({
  title,
  selected,
  onPress,
}: {
  title: string
  selected: boolean
  onPress: () => void
}) {
  return (
    <Press role="radio" aria-checked={selected} onPress={onPress} style={styles.row}>
      <AppText style={styles.title}>{title}</AppText>
      <SelectedMark size={w1(20)} selected={selected} />
    </Press>
  )
}

export function MoreMembersRow({ onPress }: { onPress: () => void }) {
  return (
    <Press once onPress={onPress} style={[styles.row, styles.centred]}>
      <AppText style={styles.more}>查看更多群成员</AppText>
      <ChevronRight size={w1(16)} color={colors.hint} />
    </Press>
  )
}

export function LeaveButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Press onPress={onPress} style={[styles.row, styles.centred]}>
      <AppText style={styles.leave}>{title}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  section: { borderTopWidth: w1(10), borderColor: colors.page },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6), height: w1(52), paddingHorizontal: w1(16) },
  centred: { justifyContent: 'center' },
  title: { ...type.body, flex: 1 },
  value: { ...type.body, flex: 1, textAlign: 'right', color: colors.muted },
  more: { ...type.body, color: colors.muted },
  leave: { ...type.label, color: colors.danger },
})
