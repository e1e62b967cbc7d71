import Stamp from 'lucide-react-native/icons/stamp'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { format } from '../../core/utils/dates'
import type { PromoterCouponRecord } from '../../wallet/promoterIncomeCalls'
import { common } from '../parts'

const unusedColors = { ground: colors.surface, text: colors.title, faint: colors.muted, accent: colors.main }
const usedColors = { ground: '#A9AFBA', text: colors.onMain, faint: colors.sunken, accent: colors.onMain }

/** A coupon whose code the promoter passes on to an enterprise. */
export function PromoterCouponItem({ data }: { data: PromoterCouponRecord }) {
  const isUsed = data.status === 2
  const { ground, text, faint, accent } = isUsed ? usedColors : unusedColors
  const copy = () => copyText(data.code)
  const usedTime = data.usedTime ? `使用时间:${format(data.usedTime)}` : ''
  return (
    // No button role: the card holds a button of its own.
    <Press
      accessibilityRole="none"
      activeOpacity={0.95}
      onLongPress={copy}
      style={[common.card, { backgroundColor: ground }]}
    >
      {isUsed && (
        <View style={styles.seal}>
          <Stamp size={w1(26)} color={accent} />
        </View>
      )}
      <View style={common.row}>
        <AppText numberOfLines={1} style={[type.title, common.fill, { color: text }]}>
          {data.name}
        </AppText>
        <AppText style={[type.note, { color: accent }]}>{data.statusName}</AppText>
      </View>
      <View style={common.row}>
        <AppText style={[type.body, { color: text }]}>{data.code}</AppText>
        <Press guard={2000} hitSlop={10} onPress={copy} style={[styles.copy, { borderColor: accent }]}>
          <AppText style={[type.tiny, { color: accent }]}>复制</AppText>
        </Press>
      </View>
      {isUsed && (
        <AppText
          numberOfLines={1}
          style={[type.note, { color: text }]}
        >{`使用企业:${data.merchantName ?? ''}`}</AppText>
      )}
      <View style={styles.foot}>
        <View style={[styles.notch, { left: -w1(21) }]} />
        <View style={[styles.notch, { right: -w1(21) }]} />
        <AppText numberOfLines={2} style={[type.note, common.fill, { color: faint }]}>
          {data.channel}
        </AppText>
        <AppText style={[type.note, { color: isUsed ? faint : colors.price }]}>
          {isUsed ? usedTime : data.targetValue}
        </AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  seal: {
    position: 'absolute',
    top: w1(14),
    right: w1(62),
    padding: w1(10),
    borderWidth: 2,
    borderColor: colors.onMain,
    borderRadius: radius.pill,
    opacity: 0.35,
    transform: [{ rotate: '-18deg' }],
  },
  copy: { paddingHorizontal: w1(8), paddingVertical: w1(1), borderWidth: 1, borderRadius: radius.pill },
  foot: {
    ...common.row,
    marginTop: w1(2),
    paddingTop: w1(12),
    borderTopWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.line,
  },
  notch: {
    position: 'absolute',
    top: -w1(7),
    width: w1(14),
    height: w1(14),
    borderRadius: radius.pill,
    backgroundColor: colors.page,
  },
})
