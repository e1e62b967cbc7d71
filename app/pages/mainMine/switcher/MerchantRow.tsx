import Check from 'lucide-react-native/icons/check'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Workplace } from '../../../core/types/workbench'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { toSource } from '../../../core/utils/mediaAddress'
import { MERCHANT_ROLE_TEXT } from '../routerConstants'

interface Props {
  merchant: Workplace
  isCurrent: boolean
  onPress: () => void
}

/** An enterprise in the switcher. */
export function MerchantRow({ merchant, isCurrent, onPress }: Props) {
  const { headimg, name, role, permission } = merchant
  return (
    <Press guard={0} onPress={onPress} aria-selected={isCurrent} style={styles.row}>
      <NetImage source={toSource(headimg)} width={w1(36)} height={w1(36)} borderRadius={w1(8)} />
      <View style={styles.texts}>
        <AppText numberOfLines={2} style={type.body}>
          {filter365Name(name)}
        </AppText>
        {permission > 0 && (
          <AppText fontSize={12} style={styles.rights}>
            拥有该企业{permission}项权限
          </AppText>
        )}
      </View>
      <AppText fontSize={12} style={styles.role}>
        {MERCHANT_ROLE_TEXT[role]}
      </AppText>
      <View style={styles.mark}>{isCurrent && <Check size={w1(16)} color={colors.main} />}</View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    minHeight: w1(60),
    paddingHorizontal: w1(16),
    paddingVertical: w1(10),
  },
  texts: { flex: 1, gap: w1(2) },
  rights: { color: colors.muted },
  role: { color: colors.main },
  mark: { width: w1(16) },
})
