import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, shadow, type } from '../../../component/theme'
import type { ClerkCard } from '../../../core/types/card'
import { toSource } from '../../../core/utils/mediaAddress'
import { cardColors } from '../cardTemplateColors'
import { NavMerchantBtn } from '../parts/marks'

/** The person's portrait and name, with the button that opens the enterprise. */
export function InfoCard({ card, onEnter }: { card: ClerkCard; onEnter: () => void }) {
  return (
    <View style={styles.card}>
      <NetImage
        source={toSource(card.headimg)}
        width={w1(45)}
        height={w1(45)}
        borderRadius={radius.control}
      />
      <View style={{ flex: 1 }}>
        <AppText numberOfLines={1} style={type.title}>
          {card.name}
        </AppText>
        <AppText numberOfLines={1} style={[type.note, { color: colors.muted }]}>
          {card.position}
        </AppText>
      </View>
      <NavMerchantBtn onPress={onEnter} style={styles.enter} />
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    height: w1(72),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    marginHorizontal: pageMargin,
    marginTop: w1(6),
    marginBottom: w1(12),
    paddingLeft: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  enter: {
    borderWidth: 1,
    borderColor: cardColors.gold,
    borderTopLeftRadius: w1(17),
    borderBottomLeftRadius: w1(17),
  },
})
