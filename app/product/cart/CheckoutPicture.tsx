import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { CheckoutItem } from './checkoutItem'

const SIDE = w1(60)
const veilColor = '#FFFFFFCC'

/** The picture of a line; veiled when the goods are not delivered to the address. */
export function CheckoutPicture({ item }: { item: CheckoutItem }) {
  return (
    <View>
      <NetImage source={{ uri: item.imageUrl }} width={SIDE} height={SIDE} borderRadius={radius.control} />
      {item.logisticsResult?.logistic === false && (
        <View style={styles.veil}>
          <AppText style={styles.text}>无法配送</AppText>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: veilColor,
  },
  text: { ...type.note, fontWeight: '500', color: colors.danger },
})
