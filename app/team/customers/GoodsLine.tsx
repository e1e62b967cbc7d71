import { View } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { Tag } from '../../component/text/Tag'
import { colors, type } from '../../component/theme'
import { look } from '../look'
import { GoodsPicture } from '../sales/GoodsPicture'
import { listLook } from './listLook'

interface Props {
  /** JSON text of the goods' media. */
  media?: string
  title?: string
  orders?: number
  /** With its currency sign. */
  amount: string
}

export function GoodsLine({ media, title, orders = 0, amount }: Props) {
  return (
    <View style={look.row}>
      <GoodsPicture media={media} size={48} />
      <View style={listLook.texts}>
        <AppText numberOfLines={1} style={type.strong}>
          {title}
        </AppText>
        <View style={look.row}>
          <AppText style={type.note}>{orders}</AppText>
          <Tag text="订单" />
          <AppText style={type.note}>{amount}</AppText>
          <Tag text="金额" color={colors.warning} />
        </View>
      </View>
    </View>
  )
}
