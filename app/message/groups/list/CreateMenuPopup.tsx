import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import { type CreateEntry, NOTHING_TO_FOUND } from './createMenu'

const backdropColor = '#0000000D'

interface Props {
  visible: boolean
  /** Undefined while nobody knows what the user may create. */
  entries?: CreateEntry[]
  onClose: () => void
}

/** The menu of the plus in the title bar. */
export function CreateMenuPopup({ visible, entries, onClose }: Props) {
  const choose = (entry: CreateEntry) => {
    onClose()
    entry.onPress()
  }
  return (
    <ModalPopup visible={visible} onClose={onClose} backgroundColor={backdropColor}>
      <View style={styles.corner}>
        <View style={styles.menu}>
          {entries?.map((entry, i) => (
            <Press
              key={entry.title}
              onPress={() => choose(entry)}
              style={[styles.entry, i > 0 && styles.divided]}
            >
              <AppText style={type.body}>{entry.title}</AppText>
            </Press>
          ))}
          {!entries?.length && (
            <AppText style={styles.none}>{entries ? NOTHING_TO_FOUND : '正在加载...'}</AppText>
          )}
        </View>
      </View>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: w1(44), right: w1(12), width: w1(140) },
  menu: {
    paddingHorizontal: w1(16),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  entry: { height: w1(48), justifyContent: 'center' },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
  none: { ...type.note, marginVertical: w1(14), color: colors.muted },
})
