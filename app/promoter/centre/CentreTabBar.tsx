import Megaphone from 'lucide-react-native/icons/megaphone'
import Wallet from 'lucide-react-native/icons/wallet'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { colors, type } from '../../component/theme'
import { useUnreadIncome } from '../money/useUnreadIncome'

export const CENTRE_TABS = [
  { key: 'PromoterManager', name: '我的推广', Icon: Megaphone },
  { key: 'PromoterEarnings', name: '收益提现', Icon: Wallet },
] as const

export type CentreTab = (typeof CENTRE_TABS)[number]['key']

function NewIncomeBadge() {
  return (
    <CountBadge type="custom" count={useUnreadIncome()} propsStyles={styles.badge}>
      <AppText style={styles.badgeText}>新收益</AppText>
    </CountBadge>
  )
}

/** The bottom bar of the promoter centre. */
export function CentreTabBar({
  selected,
  onSelect,
}: {
  selected: CentreTab
  onSelect: (tab: CentreTab) => void
}) {
  return (
    <View role="tablist" style={styles.bar}>
      {CENTRE_TABS.map(({ key, name, Icon }) => {
        const isSelected = key === selected
        const color = isSelected ? colors.text : colors.muted
        return (
          <Press
            key={key}
            guard={0}
            role="tab"
            aria-selected={isSelected}
            data={key}
            onPress={onSelect}
            style={styles.tab}
          >
            <Icon
              size={w1(24)}
              color={color}
              fill={isSelected ? `${colors.main}33` : 'none'}
              strokeWidth={1.7}
            />
            <AppText style={[type.tiny, { color }]}>{name}</AppText>
          </Press>
        )
      })}
      <NewIncomeBadge />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    height: w1(50),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(2) },
  badge: { right: w1(50), bottom: w1(40), paddingHorizontal: w1(4), pointerEvents: 'none' },
  badgeText: { fontSize: 11, color: colors.onMain },
})
