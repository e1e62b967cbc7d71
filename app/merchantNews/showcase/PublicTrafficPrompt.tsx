import Volume2 from 'lucide-react-native/icons/volume-2'
import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { openView } from '../../core/routing/open'

export const PUBLIC_TRAFFIC = 'merchant.public.flow'

/** Advertises the paid service that shows an enterprise in the platform's public lists. */
export function PublicTrafficPrompt() {
  return (
    <Press
      guard={2000}
      onPress={() => openView('MerchantAddServices', { defSelectServicesCode: [PUBLIC_TRAFFIC] })}
      style={styles.pill}
    >
      <Volume2 size={w1(14)} color={colors.main} />
      <AppText numberOfLines={1} style={styles.name}>
        公域流量功能
      </AppText>
      <AppText style={styles.buy}>立即购买</AppText>
      <ChevronRightIcon width={5} height={9} strokeWidth={1.2} stroke={colors.muted} />
    </Press>
  )
}

const styles = StyleSheet.create({
  pill: {
    width: w1(343),
    height: w1(28),
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(6),
    paddingHorizontal: w1(12),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  name: { ...type.note, maxWidth: w1(250), color: colors.main },
  buy: { ...type.note, marginLeft: 'auto', color: colors.muted },
})
