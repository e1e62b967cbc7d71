import Plus from 'lucide-react-native/icons/plus'
import { StyleSheet } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius } from '../../../component/theme'
import { look } from '../../look'

/** A button in place of an empty list, which adds the first entry. */
export function AddPlaceholder({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Press onPress={onPress} style={styles.frame}>
      <Plus size={w1(32)} color={colors.main} />
      <AppText style={look.note}>{text}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  frame: {
    height: w1(140),
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(10),
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.hint,
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
})
