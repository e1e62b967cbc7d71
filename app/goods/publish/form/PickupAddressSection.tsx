import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Card } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { openFor } from '../../../core/routing/openFor'
import type { PickupAddressRecord } from '../../../core/types/address'
import { shortName } from '../../../core/utils/texts'
import { addressText, destinationOf } from '../rules/goodsRequest'
import { CarroSelect, formStyles } from './controls'
import type { SectionProps } from './section'

const REQUIRED = [
  'provinceName',
  'provinceCode',
  'cityName',
  'cityCode',
  'areaName',
  'areaCode',
  'street',
  'linkman',
  'phone',
] as const

interface RowProps {
  address: PickupAddressRecord | null
  onChange: (address: PickupAddressRecord) => void
}

/** Shows a pick-up address; a tap edits it. */
export function MerchantAddressRow({ address, onChange }: RowProps) {
  const held = address && REQUIRED.every(field => address[field]) ? address : null
  const edit = async () => {
    const edited = await openFor('MerchantAddressAdd', { editorData: held })
    if (edited) onChange(edited)
  }
  return (
    <Press guard={2000} onPress={edit} style={styles.row}>
      <MapPin size={w1(18)} color={colors.main} />
      {held ? (
        <>
          <View style={styles.texts}>
            <AppText style={type.strong}>{`${shortName(held.linkman)}  ${held.phone}`}</AppText>
            <AppText numberOfLines={2} style={[type.note, { color: colors.muted }]}>
              {addressText(held)}
            </AppText>
          </View>
          <AppText style={[type.note, { color: colors.main }]}>修改</AppText>
        </>
      ) : (
        <AppText style={[type.body, { color: colors.muted }]}>
          {address ? '请选择收货地址' : '请添加收货地址'}
        </AppText>
      )}
    </Press>
  )
}

/**
 * Where buyers fetch the goods. The place picked on the map reaches the form as the event `locationSelect`.
 */
export function PickupAddressSection({ values, onChange }: SectionProps<'addressData' | 'location'>) {
  return (
    <Card>
      <View style={formStyles.block}>
        <AppText style={type.body}>自提地址</AppText>
        <MerchantAddressRow
          address={values.addressData}
          onChange={addressData => onChange({ addressData })}
        />
      </View>
      <CarroSelect
        name="到店导航定位"
        value={destinationOf(values).addr}
        onPress={() => openView('LocationSelect', { selectEvent: 'locationSelect' })}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  row: { minHeight: w1(32), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  texts: { flex: 1, gap: w1(2) },
})
