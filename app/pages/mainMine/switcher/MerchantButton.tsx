import ArrowLeftRight from 'lucide-react-native/icons/chevrons-up-down'
import { StyleSheet } from 'react-native'
import { AppText } from '../../../component/AppText'
import { Press } from '../../../component/Press'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import type { SectionProps } from '../mineData'

/** Names the enterprise in view and opens the switcher. */
export function MerchantButton({ data: { currentMerchantName, handleDropShow } }: SectionProps) {
  if (!currentMerchantName) return null
  return (
    <Press guard={0} onPress={handleDropShow} accessibilityLabel="切换企业" style={styles.button}>
      <AppText fontSize={13} numberOfLines={1} style={styles.name}>
        {filter365Name(currentMerchantName)}
      </AppText>
      <ArrowLeftRight size={w1(14)} color={colors.onMain} />
    </Press>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: w1(6),
    marginTop: w1(14),
    height: w1(36),
    paddingHorizontal: w1(14),
    borderRadius: radius.control,
    backgroundColor: '#FFFFFF26',
  },
  name: { flexShrink: 1, color: colors.onMain },
})
