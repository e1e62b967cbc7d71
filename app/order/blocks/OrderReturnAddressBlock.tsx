import Undo2 from 'lucide-react-native/icons/undo-2'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import type { OrderItem } from '../../core/types/order'
import { replyOf } from '../afterSale/replies'
import { CardActions } from './CardActions'
import { DetailCard } from './DetailCard'

/** Where the seller wants returned goods to be sent. */
export function OrderReturnAddressBlock({ data }: { data: OrderItem }) {
  const found = replyOf(data.afterSale, 'store_agree')
  if (!found) return null
  const { linkman = '', phone = '', address = '' } = found
  return (
    <DetailCard title="退货地址">
      <View style={styles.row}>
        <Undo2 size={w1(20)} color={colors.warning} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.strong}>
            {linkman} {phone}
          </AppText>
          <AppText numberOfLines={2} style={styles.address}>
            {address}
          </AppText>
        </View>
      </View>
      <CardActions
        actions={[{ text: '一键复制', onPress: () => copyText(`${linkman} ${phone} ${address}`) }]}
      />
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12) },
  texts: { flex: 1, gap: w1(3) },
  address: { ...type.body, fontSize: 13, color: colors.muted },
})
