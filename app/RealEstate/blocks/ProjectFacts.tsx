import MapPin from 'lucide-react-native/icons/map-pin'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { EstateAttachment } from '../../core/types/estate'
import { priceKindOf } from '../realEstateUtils'

interface Props {
  data: Pick<
    EstateAttachment,
    'price' | 'sellingPriceType' | 'type' | 'buildingArea' | 'unitDesc' | 'address'
  >
  onAddress: () => void
}

/** What a project costs, what it is and where it lies. */
export function ProjectFacts({ data, onAddress }: Props) {
  const facts = [
    ['类型', data.type || '住宅'],
    ['建筑面积', `${data.buildingArea || 0}㎡`],
    ['户型', data.unitDesc || '暂无'],
  ]
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <AppText style={styles.kind}>{priceKindOf(data.sellingPriceType)}</AppText>
        {Boolean(data.price) && (
          <AppText style={styles.price}>
            ¥{data.price}
            <AppText style={styles.from}>起</AppText>
          </AppText>
        )}
      </View>
      <View style={styles.facts}>
        {facts.map(([label, value]) => (
          <View key={label} style={styles.row}>
            <AppText style={styles.label}>{label}</AppText>
            <AppText style={type.body}>{value}</AppText>
          </View>
        ))}
      </View>
      <Press onPress={onAddress} style={styles.row}>
        <MapPin size={w1(14)} color={colors.main} />
        <AppText numberOfLines={1} style={styles.address}>
          {data.address || '暂无'}
        </AppText>
        <ChevronRightIcon />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: w1(10) },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  kind: {
    ...type.note,
    paddingVertical: 2,
    paddingHorizontal: w1(8),
    borderRadius: w1(10),
    overflow: 'hidden',
    color: colors.price,
    backgroundColor: colors.dangerSoft,
  },
  price: { ...type.heading, color: colors.price },
  from: { ...type.note, color: colors.price },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: w1(20), rowGap: w1(6) },
  label: { ...type.body, color: colors.muted },
  address: { ...type.body, flex: 1, color: colors.text },
})
