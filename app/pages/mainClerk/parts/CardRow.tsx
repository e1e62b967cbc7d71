import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { EXPIRED, PENDING, TEMPORARY } from '../../../card/detail/cardFacts'
import { CardCodeButton } from '../../../card/detail/parts/OwnCardChooser'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { BUSINESS_PARTNER } from '../../../core/types/card'
import { common } from './common'
import { GreyLine, NameText } from './marks'

const isExpired = (card: ClerkCard) => Number(card.merchantStatus) === EXPIRED

/** Why a card cannot be used now; else the way to its code. */
function CardState({ card }: { card: ClerkCard }) {
  if (isExpired(card)) return <AppText style={common.grey}>企业已过期</AppText>
  if (card.merchantCode === TEMPORARY) return null
  if (card.status === PENDING) return <AppText style={styles.pending}>审核中</AppText>
  return <CardCodeButton card={card} />
}

interface Props {
  card: ClerkCard
  /** The texts under the name. */
  lines?: (string | undefined)[]
  /** Shows only picture and name. */
  isBare?: boolean
  onPress: (card: ClerkCard) => void
  onMore?: (card: ClerkCard) => void
  style?: StyleProp<ViewStyle>
}

/** A card as a row: its holder, some facts and its state. */
export function CardRow({
  card,
  lines = [card.position || '职位', card.merchantName],
  isBare,
  onPress,
  onMore,
  style,
}: Props) {
  const isPartner = card.role === BUSINESS_PARTNER && !isExpired(card) && card.status !== PENDING
  return (
    <View testID="card-row" style={[common.beside, style]}>
      <Press data={card} onPress={onPress} style={[common.beside, common.fill]}>
        <Portrait address={card.headimg} size={46} />
        <View style={styles.texts}>
          <View style={common.line}>
            <NameText>{card.name || '我的名字'}</NameText>
            {isPartner && !isBare && <Tag text="事业合伙人" />}
          </View>
          {!isBare &&
            lines.map((line, place) => (
              <GreyLine key={place} lines={place === lines.length - 1 ? 2 : 1}>
                {line}
              </GreyLine>
            ))}
        </View>
      </Press>
      {!isBare && <CardState card={card} />}
      {!isBare && onMore && (
        <Press data={card} onPress={onMore} accessibilityLabel="更多操作" hitSlop={6}>
          <Ellipsis size={w1(20)} color={colors.hint} />
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(2) },
  pending: { ...type.note, color: colors.danger },
})
