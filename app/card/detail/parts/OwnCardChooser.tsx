import Plus from 'lucide-react-native/icons/plus'
import QrCode from 'lucide-react-native/icons/qr-code'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { ClerkCard } from '../../../core/types/card'
import { toSource } from '../../../core/utils/mediaAddress'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { LongList } from '../../../large_list/LongList'
import type { Pager } from '../../../large_list/Pager'
import type { Paging } from '../../../large_list/paging'
import { addressOf, companyOf, hasEnterprise, TEMPORARY } from '../cardFacts'

export function CardCodeButton({ card, color = colors.text }: { card: ClerkCard; color?: string }) {
  const openQrcode = () => openView('MerchantClerkQrcode', { data: card })
  return (
    <Press accessibilityLabel="名片二维码" hitSlop={6} onPress={openQrcode}>
      <QrCode size={w1(20)} color={color} />
    </Press>
  )
}

/** Lies in the upper left corner of a temporary card. */
export function TemporaryMark({ merchantCode }: { merchantCode?: string }) {
  return merchantCode === TEMPORARY ? <AppText style={styles.temporary}>临时</AppText> : null
}

interface TileProps {
  card: ClerkCard
  isChosen: boolean
  /** The tile also shows the address and the button of the card's code. */
  isLarge?: boolean
  onPress: () => void
}

function OwnCardTile({ card, isChosen, isLarge, onPress }: TileProps) {
  return (
    <View>
      <Press
        accessibilityRole="radio"
        aria-checked={isChosen}
        onPress={onPress}
        style={[styles.tile, isChosen && { borderColor: colors.main }]}
      >
        <View style={styles.line}>
          <NetImage source={toSource(card.headimg)} width={w1(60)} height={w1(60)} borderRadius={w1(30)} />
          <View style={styles.fill}>
            <View style={styles.line}>
              <AppText numberOfLines={1} style={[type.title, styles.fill]}>
                {card.name || '我的名字'}
              </AppText>
              <AppText style={styles.grey}>{card.phone || '号码'}</AppText>
            </View>
            <AppText numberOfLines={1} style={styles.grey}>
              {card.position || '职位'}
            </AppText>
            {!isLarge && (
              <AppText numberOfLines={1} style={styles.grey}>
                {companyOf(card)}
              </AppText>
            )}
          </View>
        </View>
        {isLarge && Boolean(companyOf(card) || addressOf(card)) && (
          <View style={styles.place}>
            <AppText numberOfLines={2} style={type.body}>
              {companyOf(card)}
            </AppText>
            <AppText numberOfLines={2} style={styles.grey}>
              {addressOf(card)}
            </AppText>
          </View>
        )}
        <TemporaryMark merchantCode={card.merchantCode} />
        {isChosen && (
          <View style={styles.mark}>
            <SelectedMark size={w1(16)} />
          </View>
        )}
      </Press>
      {isLarge && hasEnterprise(card) && (
        <View style={styles.code}>
          <CardCodeButton card={card} />
        </View>
      )}
    </View>
  )
}

interface Props {
  pager: Pager<ClerkCard>
  paging: Paging<ClerkCard>
  isChosen: (card: ClerkCard, place: number) => boolean
  onChoose: (card: ClerkCard, place: number) => void
  isLarge?: boolean
  header?: ReactElement
  /** A last tile that leads to a new card. */
  adding?: { label: string; onPress: () => void }
  onRefresh?: () => void
}

/** The user chooses one of his own cards. */
export function OwnCardChooser({
  pager,
  paging,
  isChosen,
  onChoose,
  isLarge,
  header,
  adding,
  onRefresh,
}: Props) {
  const refresh = onRefresh ?? (() => pager.refresh())
  return (
    <LongList
      items={paging.items}
      header={header}
      keyboardShouldPersistTaps="handled"
      refreshing={paging.answered && paging.running === 'first'}
      onRefresh={refresh}
      onEndNear={() => paging.items.length && pager.more()}
      renderItem={(card, place) => (
        <OwnCardTile
          card={card}
          isLarge={isLarge}
          isChosen={isChosen(card, place)}
          onPress={() => onChoose(card, place)}
        />
      )}
      empty={paging.failed ? <EmptyArea paging={paging} onRetry={refresh} renderEmpty={() => null} /> : null}
      footer={
        adding && (
          <Press onPress={adding.onPress} style={[styles.tile, styles.add]}>
            <Plus size={w1(24)} color={colors.main} />
            <AppText style={styles.grey}>{adding.label}</AppText>
          </Press>
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  tile: {
    minHeight: w1(100),
    justifyContent: 'center',
    marginHorizontal: pageMargin,
    marginBottom: w1(12),
    padding: w1(14),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  add: {
    alignItems: 'center',
    gap: w1(6),
    paddingHorizontal: 0,
    borderStyle: 'dashed',
    borderColor: colors.hint,
  },
  fill: { flex: 1, gap: w1(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  grey: { ...type.note, color: colors.muted },
  place: {
    gap: w1(4),
    marginTop: w1(12),
    paddingTop: w1(12),
    paddingRight: w1(32),
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  mark: { position: 'absolute', top: w1(6), right: w1(6) },
  code: { position: 'absolute', right: w1(30), bottom: w1(36) },
  temporary: {
    ...type.tiny,
    position: 'absolute',
    top: 0,
    left: 0,
    paddingVertical: w1(3),
    paddingHorizontal: w1(10),
    borderBottomRightRadius: radius.control,
    color: colors.onMain,
    backgroundColor: colors.warning,
  },
})
