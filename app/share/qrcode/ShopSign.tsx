import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { d } from '../../core/state'
import { toSource } from '../../core/utils/mediaAddress'

const SIZE = w1(44)

/** Says whose code it is: the enterprise of the signed-in user. */
export function ShopSign() {
  const shop = d.user?.merchants?.find(one => one.code === d.user?.merchantCode)
  if (!shop) return null
  return (
    <View style={styles.sign}>
      <NetImage source={toSource(shop.headimg)} width={SIZE} height={SIZE} borderRadius={radius.control} />
      <AppText numberOfLines={2} style={styles.name}>
        {shop.name}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  sign: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: w1(12),
    padding: w1(16),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  name: { ...type.title, flex: 1 },
})
