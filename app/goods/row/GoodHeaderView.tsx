import Building from 'lucide-react-native/icons/building'
import Package from 'lucide-react-native/icons/package'
import Ticket from 'lucide-react-native/icons/ticket'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { SourceRecord } from '../../core/types/source'
import { kindLabel } from './rowFacts'

interface Props {
  product: SourceRecord
  /** Says that an estate is edited in the back office. */
  estateNote?: string
}

/** The kind of a source, and its freight template. */
export function GoodHeaderView({ product, estateNote = '该类商品仅能在电脑后台进行编辑' }: Props) {
  const label = kindLabel(product.typeCode)
  const [Icon, color] = label === '实体商品' ? [Package, colors.main] : [Ticket, colors.warning]
  const template = product.orderLogisticsTemple
  return (
    <View style={styles.line}>
      {label ? (
        <>
          <Icon size={w1(15)} color={color} />
          <AppText style={[styles.label, { color }]}>{label}</AppText>
        </>
      ) : (
        <View style={styles.badge}>
          <Building size={w1(12)} color={colors.onMain} />
          <AppText style={[type.tiny, { color: colors.onMain }]}>房地产</AppText>
        </View>
      )}
      <AppText numberOfLines={1} style={styles.note}>
        {label ? template?.name && `运费模板：${template.name}` : estateNote}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  label: { ...type.note, fontWeight: '600' },
  badge: {
    width: w1(56),
    height: w1(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(2),
    borderRadius: radius.tag,
    backgroundColor: colors.text,
  },
  note: { ...type.note, flex: 1, marginLeft: w1(16), textAlign: 'right', color: colors.hint },
})
