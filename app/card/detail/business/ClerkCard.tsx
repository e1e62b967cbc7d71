import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import Snowflake from 'lucide-react-native/icons/snowflake'
import Star from 'lucide-react-native/icons/star'
import StarOff from 'lucide-react-native/icons/star-off'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, shadow, type } from '../../../component/theme'
import { isTemplate, lookOf } from '../../../core/cards/templates'
import { copyText } from '../../../core/copyText'
import { interfaceGlobals } from '../../../core/interfaceGlobals'
import { screenSize } from '../../../core/native/screenSize'
import { openClerkCardByStyle } from '../../../core/routing/cards'
import { openView } from '../../../core/routing/open'
import type { ClerkCard as Card } from '../../../core/types/card'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { toSource } from '../../../core/utils/mediaAddress'
import { addressOf, companyOf } from '../cardFacts'
import { cardColors, templateFontColor, templateOf } from '../cardTemplateColors'
import { EnterpriseKindBadge, NavMerchantBtn, UnauthenticatedIcon } from '../parts/marks'
import { FloatingView } from './FloatingView'

interface Props {
  clerkData: Card
  isOwn: boolean
  isPreLook?: boolean
  showsContacts: boolean
  follow?: boolean
  /** The owner's cards in related enterprises. */
  relatedCards?: Card[]
  onMap: () => void
  onEnter: () => void
  onCollect: () => void
}

/** Whether the card shows its own skins, and not the built-in blue ones. */
export const wearsTemplate = (card: Card): boolean =>
  card.styleType === 'business' && isTemplate(card.styleId)

/** The face of a business card. */
export function ClerkCard({
  clerkData: card,
  isOwn,
  isPreLook,
  showsContacts,
  follow,
  relatedCards = [],
  ...on
}: Props) {
  const [isShow, setShow] = useState(interfaceGlobals.global_currentIsShowRelateMerchant)
  const template = templateOf(card)
  const { text: color, tag: tagColor, ground: groundColor } = templateFontColor(template)
  const CollectIcon = follow ? StarOff : Star
  const Arrow = isShow ? ChevronUp : ChevronDown
  const width = screenSize().width - w1(30)
  const text = [type.note, { color }]
  const pill = (label: string) => (
    <AppText style={[styles.pill, { color, borderColor: color, backgroundColor: tagColor }]}>{label}</AppText>
  )
  const isChristmas = template === 'card_1225'
  const clerkSkinUrl = wearsTemplate(card) && card.clerkskinUrl
  const hasRelatedCards = relatedCards.length > 0
  const openPortrait = () => card.headimg && openView('MediaPageView', { list: [card.headimg], index: 0 })
  return (
    <FloatingView
      isStart={template === 'card_black' || template === 'card_violet'}
      style={{ ...styles.frame, width, backgroundColor: groundColor }}
    >
      <View style={styles.skin}>
        <View style={StyleSheet.absoluteFill}>
          {clerkSkinUrl ? (
            <NetImage source={toSource(clerkSkinUrl)} width={width} height={w1(213)} />
          ) : (
            <GradientGround from={lookOf(template).from} to={lookOf(template).to} />
          )}
        </View>
        <View style={styles.person}>
          <Press
            accessibilityLabel="头像"
            onPress={openPortrait}
            style={[styles.portrait, isChristmas && { backgroundColor: colors.danger }]}
          >
            <NetImage
              source={toSource(card.headimg)}
              width={w1(58)}
              height={w1(58)}
              borderRadius={radius.card}
              quality={50}
            />
            {isChristmas && (
              <View style={styles.flake}>
                <Snowflake size={w1(20)} color={colors.onMain} />
              </View>
            )}
          </Press>
          <View>
            <AppText numberOfLines={2} style={[styles.name, { color }]}>
              {card.name}
            </AppText>
            <View style={styles.line}>
              <AppText numberOfLines={1} style={[text, { maxWidth: w1(120) }]}>
                {card.position}
              </AppText>
              {!isOwn && (
                <Press onPress={on.onCollect} hitSlop={8} style={[styles.collect, { borderColor: color }]}>
                  <CollectIcon size={w1(10)} color={color} />
                  <AppText style={{ fontSize: 11, color }}>{follow ? '取消收藏' : '收藏名片'}</AppText>
                </Press>
              )}
            </View>
          </View>
        </View>
        <View style={styles.facts}>
          <View style={styles.line}>
            <AppText
              numberOfLines={1}
              style={[text, styles.shrinks]}
            >{`微信：${showsContacts ? card.wx || '无' : '***********'}`}</AppText>
            {showsContacts && Boolean(card.wx) && (
              <Press hitSlop={8} onPress={() => copyText(card.wx)}>
                {pill('复制')}
              </Press>
            )}
            {hasRelatedCards && (
              <Press
                accessibilityLabel="关联企业"
                aria-expanded={isShow}
                guard={0}
                hitSlop={12}
                onPress={() => setShow(!isShow)}
                style={styles.toggle}
              >
                <Arrow size={w1(18)} color={color} />
              </Press>
            )}
          </View>
          <View style={styles.line}>
            <AppText
              selectable
              numberOfLines={1}
              style={[text, { maxWidth: w1(226) }]}
            >{`公司：${filter365Name(companyOf(card))}`}</AppText>
            <EnterpriseKindBadge merchantType={card.merchantType} />
          </View>
          <Press onPress={isPreLook ? null : on.onMap} style={styles.line}>
            <AppText
              numberOfLines={2}
              style={[text, { maxWidth: w1(isOwn ? 218 : 190) }]}
            >{`地址：${addressOf(card)}`}</AppText>
            {Boolean(addressOf(card)) && pill('导航')}
          </Press>
        </View>
        {card.merchantType !== '365' && <NavMerchantBtn onPress={on.onEnter} style={styles.enter} />}
        <UnauthenticatedIcon card={card} />
      </View>
      {isShow && (
        <RelateMerchantPanel
          relatedCards={relatedCards}
          isPreLook={isPreLook}
          color={color}
          lineColor={tagColor}
        />
      )}
    </FloatingView>
  )
}

function RelateMerchantPanel({
  relatedCards,
  isPreLook,
  color,
  lineColor,
}: {
  relatedCards: Card[]
  isPreLook?: boolean
  color: string
  lineColor: string
}) {
  return relatedCards.map(card => (
    <Press
      key={card.id}
      onPress={isPreLook ? null : () => openClerkCardByStyle(card)}
      style={[styles.line, styles.related, { borderColor: lineColor }]}
    >
      <NetImage
        source={toSource(card.merchantHeadimg)}
        width={w1(24)}
        height={w1(24)}
        borderRadius={w1(12)}
      />
      <AppText numberOfLines={1} style={[type.note, { color, flex: 1 }]}>
        {[filter365Name(card.merchantName), card.position].filter(Boolean).join(' · ')}
      </AppText>
      <ChevronRight size={w1(14)} color={color} />
    </Press>
  ))
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'center', borderRadius: radius.card, overflow: 'hidden', ...shadow.float },
  skin: { height: w1(213), padding: w1(20), paddingBottom: w1(12), justifyContent: 'space-between' },
  person: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  portrait: { padding: w1(2), borderRadius: 14, backgroundColor: colors.surface },
  flake: { position: 'absolute', top: -w1(8), left: -w1(8) },
  name: { width: w1(158), marginBottom: w1(4), fontSize: 20, lineHeight: 24, fontWeight: '600' },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  shrinks: { flexShrink: 1 },
  collect: {
    width: w1(74),
    height: w1(20),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(3),
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  facts: { height: w1(103), justifyContent: 'space-evenly' },
  pill: {
    width: w1(36),
    fontSize: 10,
    lineHeight: w1(18),
    textAlign: 'center',
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  toggle: { marginLeft: 'auto' },
  enter: {
    position: 'absolute',
    top: 0,
    right: 0,
    borderBottomLeftRadius: radius.card,
    backgroundColor: cardColors.nightGlass,
  },
  related: { paddingHorizontal: w1(20), paddingVertical: w1(10), borderTopWidth: 1 },
})
