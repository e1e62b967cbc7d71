import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { SelectedMark } from '../component/inputs/SelectedMark'
import { Portrait } from '../component/media/Portrait'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'

interface Props {
  data: { name?: string; nickname?: string; headimg?: string }
  selected: boolean
  onToggle: () => void
}

/** A row with a picture, a name and a check mark. */
export function SelectableContactRow({ data, selected, onToggle }: Props) {
  return (
    <Press
      guard={0}
      accessibilityRole="checkbox"
      aria-checked={selected}
      onPress={() => onToggle()}
      style={styles.row}
    >
      <SelectedMark size={w1(20)} selected={selected} />
      <Portrait address={data.headimg} size={32} />
      <AppText numberOfLines={2} style={styles.name}>
        {data.name || data.nickname}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: w1(56),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  name: { ...type.body, flex: 1 },
})
