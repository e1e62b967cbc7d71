import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Plus from 'lucide-react-native/icons/plus'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { RoundDot } from '../../../component/text/RoundDot'
import { colors, pageMargin, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { UNKNOWN } from '../../../core/utils/money'
import { openOwnDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { GreyLine } from '../parts/marks'

const SHOWN = 5

const openAll = () => openView('MerchantClerkMineCompany')

export function HubHeading({ title, link }: { title: string; link?: string }) {
  return (
    <View style={styles.heading}>
      <AppText style={type.title}>{title}</AppText>
      {link && (
        <Press onPress={openAll} style={styles.link}>
          <AppText style={[type.body, { color: colors.muted }]}>{link}</AppText>
          <ChevronRight size={w1(16)} color={colors.hint} />
        </Press>
      )}
    </View>
  )
}

/** The first five cards, and a link to all. */
export function FirstCards({ cards }: { cards: readonly ClerkCard[] }) {
  return (
    <>
      {cards.slice(0, SHOWN).map(card => (
        <CardRow key={card.id} card={card} onPress={openOwnDetail} style={common.card} />
      ))}
      {cards.length > SHOWN && (
        <Press onPress={openAll} style={styles.more}>
          <AppText style={[type.body, { color: colors.main }]}>查看更多名片</AppText>
        </Press>
      )}
    </>
  )
}

interface BlockProps {
  /** The owner's card in his enterprise. */
  card?: ClerkCard
  staffCount?: number
  hasApplications: boolean
  onSetUp: () => void
}

/** The card with which an owner manages his enterprise, and the ways to his staff. */
export function ManagementBlock({ card, staffCount, hasApplications, onSetUp }: BlockProps) {
  return (
    <View style={[common.card, styles.block]}>
      {card ? (
        <CardRow card={card} onPress={openOwnDetail} />
      ) : (
        <Press onPress={onSetUp} style={styles.setUp}>
          <Plus size={w1(28)} color={colors.main} />
          <GreyLine>请设置您的管理名片</GreyLine>
        </Press>
      )}
      <ActionPair
        actions={[
          { label: `团队成员(${staffCount ?? UNKNOWN})`, onPress: () => openView('MerchantClerkManager') },
          {
            label: '申请列表',
            hasDot: hasApplications,
            onPress: () => openView('MerchantClerkApplyList', { show: 'show' }),
          },
        ]}
      />
    </View>
  )
}

/** Two buttons at the end of a card, which has no padding under them. */
export function ActionPair({
  actions,
}: {
  actions: { label: string; hasDot?: boolean; onPress: () => void }[]
}) {
  return (
    <View style={styles.actions}>
      {actions.map(({ label, hasDot, onPress }, place) => (
        <Press key={place} onPress={onPress} style={[styles.action, place > 0 && styles.second]}>
          <AppText style={type.body}>{label}</AppText>
          {hasDot && (
            <View testID="applications-dot">
              <RoundDot width={w1(7)} backgroundColor={colors.badge} />
            </View>
          )}
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: w1(18),
    marginHorizontal: pageMargin,
  },
  link: { flexDirection: 'row', alignItems: 'center' },
  more: { alignItems: 'center', padding: w1(16) },
  block: { paddingBottom: 0 },
  setUp: { alignItems: 'center', gap: w1(6), paddingVertical: w1(12) },
  actions: {
    flexDirection: 'row',
    marginTop: w1(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  action: { flex: 1, flexDirection: 'row', justifyContent: 'center', paddingVertical: w1(12) },
  second: { borderLeftWidth: StyleSheet.hairlineWidth, borderColor: colors.line },
})
