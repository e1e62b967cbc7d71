import { StyleSheet, View } from 'react-native'
import { AppLogo } from '../../component/graphics/AppLogo'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { ClerkCard } from '../../core/types/card'
import { toSource } from '../../core/utils/mediaAddress'

const PORTRAIT = w1(50)

/** Portrait, name and address of a card's holder. */
export function CardFace({ card }: { card: Partial<ClerkCard> }) {
  return (
    <View style={styles.face}>
      {card.headimg ? (
        <NetImage
          source={toSource(card.headimg)}
          width={PORTRAIT}
          height={PORTRAIT}
          borderRadius={PORTRAIT / 2}
        />
      ) : (
        <AppLogo size={PORTRAIT} />
      )}
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.name}>
            {card.name}
          </AppText>
          <AppText style={type.body}>{card.phone}</AppText>
        </View>
        <AppText style={styles.place}>{card.company}</AppText>
        <AppText style={styles.place}>{card.merchantAddr}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  face: { flexDirection: 'row', gap: w1(12), padding: w1(20) },
  texts: { flex: 1, gap: w1(4) },
  line: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
  name: { ...type.heading, width: w1(140) },
  place: { fontSize: 13, color: colors.muted },
})
