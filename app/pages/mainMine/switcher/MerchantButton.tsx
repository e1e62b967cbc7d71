import ChevronDown from 'lucide-react-native/icons/chevron-down'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius } from '../../../component/theme'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { section } from '../section'

const buttonColors = { ground: '#FFFFFF26', text: '#FFFFFFD9' }

/** Names the enterprise whose figures the page shows, and opens the switcher. */
export const MerchantButton = section(
  ['currentMerchantName', 'openSwitcher'],
  function MerchantButton({ currentMerchantName, openSwitcher }) {
    if (!currentMerchantName) return null
    return (
      <Press
        guard={0}
        onPress={openSwitcher}
        accessibilityLabel="切换企业"
        aria-valuetext={filter365Name(currentMerchantName)}
        style={styles.button}
      >
        <AppText fontSize={12} style={styles.text}>
          当前企业
        </AppText>
        <AppText fontSize={13} numberOfLines={1} style={styles.name}>
          {filter365Name(currentMerchantName)}
        </AppText>
        <View style={styles.change}>
          <AppText fontSize={12} style={styles.text}>
            切换
          </AppText>
          <ChevronDown size={w1(14)} color={colors.onMain} />
        </View>
      </Press>
    )
  },
)

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    height: w1(36),
    marginTop: w1(14),
    paddingHorizontal: w1(12),
    borderRadius: radius.control,
    backgroundColor: buttonColors.ground,
  },
  text: { color: buttonColors.text },
  name: { flex: 1, fontWeight: '600', color: colors.onMain },
  change: { flexDirection: 'row', alignItems: 'center', gap: w1(2) },
})
