import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'

export interface MenuEntry {
  label: string
  isDanger?: boolean
  onPress: () => void
}

export interface RowMenuState {
  isOpen: boolean
  toggle: () => void
  close: () => void
}

/** Rows are recycled, so their list keeps the code of the one record whose menu is open. */
export const rowMenu = (
  code: string,
  openCode: string | null,
  setOpenCode: (code: string | null) => void,
): RowMenuState => ({
  isOpen: code === openCode,
  toggle: () => setOpenCode(code === openCode ? null : code),
  close: () => setOpenCode(null),
})

const WIDTH = w1(80)
/** What is higher than its row would hide behind the tabs over the list. */
const MOST_IN_COLUMN = 4

/** Floats over the "更多" of a `GoodsRow`. */
export function RowMenu({ entries, onClose }: { entries: MenuEntry[]; onClose: () => void }) {
  const columns = entries.length > MOST_IN_COLUMN ? 2 : 1
  return (
    <View role="menu" style={[styles.menu, { width: columns * WIDTH }]}>
      <BackKey onPress={onClose} />
      {entries.map(({ label, isDanger, onPress }, index) => (
        <Press
          once
          key={label}
          role="menuitem"
          onPress={onPress}
          style={[styles.entry, index >= columns && styles.split]}
        >
          <AppText style={[type.note, { color: isDanger ? colors.danger : colors.text }]}>{label}</AppText>
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  menu: {
    position: 'absolute',
    right: w1(8),
    bottom: w1(44),
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  entry: { width: WIDTH, height: w1(38), alignItems: 'center', justifyContent: 'center' },
  split: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
})
