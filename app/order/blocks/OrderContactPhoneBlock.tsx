import Phone from 'lucide-react-native/icons/phone'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { dial } from '../../core/routing/phone'
import { DetailCard } from './DetailCard'

interface Props {
  merchantName?: string
  phone?: string
}

/** A name and a number to call. */
export function OrderContactPhoneBlock({ merchantName = '商家名称', phone }: Props) {
  return (
    <DetailCard row>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={type.strong}>
          {merchantName}
        </AppText>
        <AppText style={styles.phone}>{phone || '***********'}</AppText>
      </View>
      <Press
        onPress={phone ? () => dial(phone) : null}
        accessibilityLabel="拨打电话"
        hitSlop={w1(8)}
        style={styles.call}
      >
        <Phone size={w1(17)} color={colors.main} />
      </Press>
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(4) },
  phone: { ...type.body, color: colors.main },
  call: {
    width: w1(36),
    height: w1(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(18),
    backgroundColor: `${colors.main}14`,
  },
})
