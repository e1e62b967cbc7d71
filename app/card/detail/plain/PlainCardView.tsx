import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../../component/layout/GradientGround'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import type { GoodsEvent } from '../../../core/types/goods'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { toSource } from '../../../core/utils/mediaAddress'
import { addressOf, companyOf } from '../cardFacts'
import { clerkCardThemes } from '../clerkCardThemes'
import { CardGoodsList, CategoryStrip } from '../goods/CardGoodsList'
import { useCardGoods } from '../goods/cardGoods'
import { type IconEntry, IconRow } from '../parts/IconRow'
import { EnterpriseKindBadge } from '../parts/marks'
import { VisitorsStrip } from '../parts/VisitorsStrip'

interface HeaderProps {
  card: ClerkCard
  showsContacts: boolean
  records: CardVisitor[]
  /** The card of the owner's recruiter. */
  parentClerk?: ClerkCard | null
  merchantData?: Enterprise
  actions: (IconEntry | false)[]
}

export function PlainCardHeader({
  card,
  showsContacts,
  records,
  parentClerk,
  merchantData,
  actions,
}: HeaderProps) {
  const { ImageBackgroundSource, fontColor: color } = clerkCardThemes.getStylesByMerchantType({ data: card })
  const hidden = (value?: string) => (showsContacts ? value : '***********')
  const lines = {
    电话: hidden(card.phone),
    微信: hidden(card.wx),
    邮箱: card.email,
    QQ: card.qq,
    地址: addressOf(card),
    ...(parentClerk && { 推荐人: parentClerk.name }),
  }
  return (
    <View style={styles.card}>
      <View style={styles.face}>
        <GradientGround {...ImageBackgroundSource} sideways />
        <View>
          <NetImage source={toSource(card.headimg)} width={w1(60)} height={w1(60)} borderRadius={w1(30)} />
        </View>
        <View style={styles.names}>
          <AppText numberOfLines={1} style={[type.heading, { color }]}>
            {card.name}
          </AppText>
          <AppText numberOfLines={1} style={[type.note, { color }]}>
            {card.position}
          </AppText>
          <AppText numberOfLines={1} style={[type.note, { color }]}>
            {filter365Name(companyOf(card))}
          </AppText>
        </View>
        <EnterpriseKindBadge merchantType={merchantData?.merchantType ?? card.merchantType} />
      </View>
      <View style={styles.lines}>
        {Object.entries(lines).map(([label, value]) => (
          <View key={label} style={styles.line}>
            <AppText style={styles.label}>{label}</AppText>
            <AppText selectable style={[type.body, { flex: 1 }]}>
              {value || '--'}
            </AppText>
          </View>
        ))}
        <VisitorsStrip browList={records} hot={card.hot} />
      </View>
      <IconRow color={colors.main} entries={actions} />
    </View>
  )
}

interface Props {
  card: ClerkCard
  header: ReactNode
  scrolls: boolean
  /** Loads the card and what its header shows, when the user pulls it down. */
  onRefresh: () => void
  onPressShare: (goods: GoodsEvent) => void
}

/** A card's header over the goods of its enterprise. */
export function PlainCardView({ card, header, ...list }: Props) {
  const goods = useCardGoods(card, { withCategories: true, awaitsReview: true })
  return (
    <CardGoodsList
      {...list}
      tiles
      goods={goods}
      header={
        <View style={{ paddingBottom: w1(12) }}>
          {header}
          <CategoryStrip {...goods} merchantCode={card.merchantCode} />
        </View>
      }
    />
  )
}

const styles = StyleSheet.create({
  card: {
    margin: w1(15),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  face: { flexDirection: 'row', alignItems: 'center', gap: w1(12), padding: w1(18) },
  names: { flex: 1, gap: w1(2) },
  lines: {
    gap: w1(8),
    padding: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  line: { flexDirection: 'row' },
  label: { ...type.body, width: w1(52), color: colors.muted },
})
