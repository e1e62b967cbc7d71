import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { NetImage } from '../../../../component/media/NetImage'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'
import { merchantName } from '../../../../core/merchantTypes'
import type { MerchantListRecord } from '../../../../core/types/directory'
import { openHome } from '../../MerchantList'

const SIDE = w1(62)

export function MerchantRankingCell({ data, rank }: { data: MerchantListRecord; rank?: number }) {
  const uri = data.bgUrls?.[0]
  return (
    <Press guard={2000} data={data} onPress={openHome} style={styles.cell}>
      <View style={styles.picture}>
        {Boolean(uri) && <NetImage source={{ uri }} width={SIDE} height={SIDE} />}
      </View>
      <AppText numberOfLines={2} style={styles.name}>
        {data.shortName || merchantName(data)}
      </AppText>
      {Boolean(rank) && <AppText style={styles.badge}>{`NO.${rank}`}</AppText>}
    </Press>
  )
}

const styles = StyleSheet.create({
  cell: { width: SIDE, gap: w1(6) },
  picture: { height: SIDE, borderRadius: radius.control, overflow: 'hidden', backgroundColor: colors.sunken },
  name: { ...type.note, textAlign: 'center' },
  badge: {
    ...type.tiny,
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: w1(4),
    borderTopLeftRadius: radius.control,
    borderBottomRightRadius: radius.control,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
})
