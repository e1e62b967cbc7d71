import Phone from 'lucide-react-native/icons/phone'
import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Capturable } from '../../core/native/types'
import type { ClerkCard } from '../../core/types/card'
import { toSmallSource } from '../../core/utils/mediaAddress'
import { CapturedImage } from '../media/CapturedImage'
import { CapturedView } from '../media/CapturedView'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

export type CardFace = Partial<
  Pick<ClerkCard, 'name' | 'position' | 'headimg' | 'merchantName' | 'merchantBgUrls'>
>

export const shownName = (card: CardFace): string => card.name || '我的名字'

/** A partner's card, drawn above the screen where nobody sees it. `ref` is the view to capture. */
export function InviteCardFace({ card, ref }: { card: CardFace; ref?: Ref<Capturable> }) {
  const cover = card.merchantBgUrls?.[0]
  return (
    <View aria-hidden style={styles.place}>
      <CapturedView ref={ref} style={styles.ground}>
        <View style={styles.card}>
          <View style={styles.cover}>
            {Boolean(cover) && (
              <CapturedImage isOptional source={toSmallSource(cover)} style={styles.cover} />
            )}
          </View>
          <View style={styles.row}>
            {Boolean(card.headimg) && (
              <CapturedImage isOptional source={toSmallSource(card.headimg)} style={styles.photo} />
            )}
            <View style={styles.texts}>
              <View style={styles.names}>
                <AppText numberOfLines={1} style={styles.name}>
                  {shownName(card)}
                </AppText>
                <AppText numberOfLines={1} style={styles.note}>
                  {card.position || '职位'}
                </AppText>
              </View>
              <AppText numberOfLines={2} style={styles.note}>
                {card.merchantName}
              </AppText>
            </View>
            <View style={styles.line} />
            <Phone size={w1(18)} color={colors.main} />
          </View>
        </View>
      </CapturedView>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -w1(500), pointerEvents: 'none' },
  ground: {
    width: w1(375),
    height: w1(306),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
  },
  card: {
    width: w1(345),
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.control,
    ...shadow.card,
  },
  cover: { width: '100%', height: w1(200), borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(14), padding: w1(14) },
  photo: { width: w1(56), height: w1(56), borderRadius: radius.tag },
  texts: { flex: 1, gap: w1(4) },
  names: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.label, maxWidth: w1(120) },
  note: { ...type.note, flexShrink: 1, color: colors.hint },
  line: { width: 1, height: w1(50), backgroundColor: colors.line },
})
