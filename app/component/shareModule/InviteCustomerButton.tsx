import UserPlus from 'lucide-react-native/icons/user-plus'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow } from '../theme'

/** The floating button 邀请客户 at the lower right of a screen. */
export function InviteCustomerButton({ onPress }: { onPress: () => void }) {
  return (
    <Press guard={2000} onPress={onPress} style={styles.button}>
      <View style={styles.disc}>
        <UserPlus size={w1(22)} color={colors.onMain} />
      </View>
      <View style={styles.tag}>
        <AppText style={styles.label}>邀请客户</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  button: { position: 'absolute', right: w1(12), bottom: w1(100), alignItems: 'center' },
  disc: { padding: w1(14), borderRadius: radius.pill, backgroundColor: colors.main, ...shadow.float },
  tag: {
    marginTop: -w1(8),
    paddingHorizontal: w1(6),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  label: { fontSize: 11, color: colors.main },
})
