import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors } from '../../../component/theme'
import type { GridEntry } from '../gridEntry'
import type { MineOperations } from '../mineData'

interface Props {
  item: GridEntry
  navigate: MineOperations['navigate']
  /** The width of the entry in design units. */
  width: number
}

/** The badge stands right above the icon, which is in the middle of the entry. */
const placeOf = (redType: GridEntry['redType'], width: number) =>
  redType === 'numberByBorder' ? { top: 0, left: w1(width / 2 + 4) } : { top: w1(8), left: w1(width / 2 + 8) }

/** An icon with its label that leads to a function. */
export function WorkbenchGridItem({ item, navigate, width }: Props) {
  const { name, key, icon: Icon, tint, redNum, redType = 'numberByBorder' } = item
  const isGrey = Boolean(item.forbid || item.isGrey)
  const open = () => navigate({ key, options: item.options, data: item })
  return (
    <Press guard={0} onPress={open} style={[styles.item, { width: w1(width) }]}>
      <View>
        <View style={[styles.shade, { backgroundColor: isGrey ? colors.hint : (tint ?? colors.main) }]} />
        <Icon size={w1(24)} color={isGrey ? colors.hint : (tint ?? colors.text)} strokeWidth={1.7} />
      </View>
      <AppText fontSize={12} numberOfLines={1} style={{ color: isGrey ? colors.hint : colors.text }}>
        {name}
      </AppText>
      <View style={styles.badge}>
        <CountBadge type={redType} count={Number(redNum ?? 0)} propsStyles={placeOf(redType, width)}>
          {item.redView}
        </CountBadge>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', gap: w1(6), paddingVertical: w1(8) },
  /** A soft disc behind the icon. */
  shade: {
    position: 'absolute',
    right: -w1(2),
    bottom: -w1(1),
    width: w1(17),
    height: w1(17),
    borderRadius: w1(9),
    opacity: 0.16,
  },
  badge: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
})
