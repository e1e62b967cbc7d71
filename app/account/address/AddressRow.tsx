import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, shadow, type } from '../../component/theme'
import type { ShippingAddressRecord } from '../../core/types/address'
import { regionLine } from '../../core/utils/region'

interface Props {
  data: ShippingAddressRecord
  onPress: (address: ShippingAddressRecord) => void
  onEdit: (address: ShippingAddressRecord) => void
}

/** A row of the address book. */
export function AddressRow({ data, onPress, onEdit }: Props) {
  return (
    <View testID="address" style={styles.row}>
      <Press onPress={onPress} data={data} guard={2000} style={styles.address}>
        <View style={styles.person}>
          <AppText numberOfLines={1} style={styles.name}>
            {data.linkman}
          </AppText>
          <AppText style={styles.phone}>{data.phone}</AppText>
          {data.isDefault === 1 && <AppText style={styles.badge}>默认</AppText>}
        </View>
        <AppText style={styles.text}>{regionLine(data) + data.address}</AppText>
      </Press>
      <View style={styles.divider} />
      <Press onPress={onEdit} data={data} style={styles.edit}>
        <AppText style={styles.editLabel}>编辑</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  address: { flex: 1, gap: w1(6), paddingLeft: w1(16), paddingRight: w1(12), paddingVertical: w1(16) },
  person: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.title, flexShrink: 1, color: colors.title },
  phone: { ...type.body, color: colors.muted },
  badge: {
    ...type.tiny,
    paddingHorizontal: w1(5),
    paddingVertical: 1,
    borderRadius: radius.tag,
    overflow: 'hidden',
    color: colors.main,
    backgroundColor: `${colors.main}1A`,
  },
  text: { ...type.body, color: colors.text },
  divider: { width: StyleSheet.hairlineWidth, height: w1(24), backgroundColor: colors.faint },
  edit: { alignSelf: 'stretch', paddingHorizontal: w1(16), justifyContent: 'center' },
  editLabel: { ...type.body, color: colors.muted },
})
