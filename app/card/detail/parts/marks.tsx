import AppWindow from 'lucide-react-native/icons/app-window'
import Building2 from 'lucide-react-native/icons/building-2'
import type { ReactNode, RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { CapturedView } from '../../../component/media/CapturedView'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { Capturable } from '../../../core/native/types'
import type { ClerkCard } from '../../../core/types/card'
import { jumpToMiniProgram, miniProgramOf } from '../cardDetailHelpers'
import { cardColors } from '../cardTemplateColors'
import { clerkCardThemes } from '../clerkCardThemes'

/** A stamp on the cards of an enterprise that is not certified. */
export function UnauthenticatedIcon({ card, top = w1(80) }: { card: ClerkCard; top?: number }) {
  if (card.merchantCertified !== 0) return null
  return (
    <View style={[styles.stamp, { top }]}>
      <AppText style={styles.stampText}>未认证</AppText>
    </View>
  )
}

export function EnterpriseKindBadge({ merchantType }: { merchantType?: string }) {
  const badge = clerkCardThemes.cardMerchantIcon({ merchantType })
  if (!badge) return null
  return (
    <View style={[styles.badge, { backgroundColor: badge.color }]}>
      <badge.Icon size={w1(10)} color={colors.onMain} />
      <AppText style={[type.tiny, { color: colors.onMain }]}>{badge.label}</AppText>
    </View>
  )
}

/** `style` places the tab and shapes its corners. */
export function NavMerchantBtn({ onPress, style }: { onPress: () => void; style?: object }) {
  return (
    <Press onPress={onPress} style={[styles.tab, style]}>
      <Building2 size={w1(16)} color={cardColors.gold} />
      <AppText style={[type.note, { color: cardColors.gold }]}>进入企业</AppText>
    </Press>
  )
}

/** Shows only where the enterprise's own mini program is known to have a card page. */
export function MiniProgramButton({ data = null }: { data?: ClerkCard | null }) {
  if (!miniProgramOf(data)) return null
  return (
    <Press
      accessibilityLabel="跳小程序"
      activeOpacity={0.8}
      onPress={() => jumpToMiniProgram(data)}
      style={styles.program}
    >
      <AppWindow size={w1(26)} color={colors.onMain} />
    </Press>
  )
}

/** Draws a view where nobody sees it, so that its picture can be taken. */
export function OutOfSight({ view, children }: { view: RefObject<Capturable | null>; children: ReactNode }) {
  return (
    <View aria-hidden style={styles.away}>
      <CapturedView ref={view}>{children}</CapturedView>
    </View>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  stamp: {
    ...centred,
    position: 'absolute',
    right: w1(16),
    width: w1(56),
    height: w1(56),
    borderWidth: 2,
    borderColor: colors.danger,
    borderRadius: radius.pill,
    backgroundColor: cardColors.stamp,
    transform: [{ rotate: '-18deg' }],
    pointerEvents: 'none',
  },
  stampText: { ...type.note, fontWeight: '700', color: colors.danger },
  badge: {
    ...centred,
    flexDirection: 'row',
    gap: w1(2),
    width: w1(46),
    height: w1(15),
    borderRadius: radius.pill,
  },
  tab: {
    ...centred,
    flexDirection: 'row',
    gap: w1(4),
    width: w1(92),
    height: w1(34),
    backgroundColor: cardColors.night,
  },
  program: {
    ...centred,
    position: 'absolute',
    left: w1(15),
    bottom: w1(130),
    width: w1(54),
    height: w1(54),
    borderRadius: radius.pill,
    backgroundColor: colors.success,
  },
  away: { position: 'absolute', top: -1060, left: 0, zIndex: -1, pointerEvents: 'none' },
})
