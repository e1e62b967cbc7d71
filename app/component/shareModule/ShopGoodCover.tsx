import { StyleSheet, View } from 'react-native'
import type { ShareContentType } from '../../core/types/share'
import { goodsCover } from '../../core/utils/goodsMedia'
import { toSmallSource } from '../../core/utils/mediaAddress'
import { getEventTypeName } from '../../core/utils/productLabels'
import { CapturedImage } from '../media/CapturedImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'
import { goodsPrice, goodsPriceRange } from './goodsPrice'

interface Props {
  type: ShareContentType
  /** The goods. */
  data?: Record<string, any> | null
  /** For a house layout: its picture, and its price in yuan, unless that is given on request only. */
  extraData?: Record<string, any>
  /** Shows the highest price too. */
  withRange?: boolean
}

const priceColor = '#FF0011'
const LABELLED = ['virtual', 'logistics', 'service']

const lookOf = ({ type, data, extraData, withRange }: Props) => {
  if (type === 'layout')
    return { price: String(extraData?.price ?? ''), picture: extraData?.estatePanoramicUrl, kind: '' }
  const typeCode = data?.product?.typeCode
  return {
    price: withRange ? goodsPriceRange(data!) : goodsPrice(data!).least,
    picture: goodsCover(data!.fileJson),
    kind: LABELLED.includes(typeCode) ? getEventTypeName(typeCode, data!.addressType) : '',
  }
}

/** The picture of shared goods: their price over their cover. */
export function ShopGoodCover(props: Props) {
  if (!props.data) return null
  const { price, picture, kind } = lookOf(props)
  return (
    <View style={styles.cover}>
      <View style={styles.head}>
        {Boolean(price) && <AppText style={styles.sign}>¥</AppText>}
        <AppText style={styles.price}>{price || '面议'}</AppText>
        <AppText style={styles.kind}>{kind}</AppText>
      </View>
      {Boolean(picture) && (
        <CapturedImage isOptional source={toSmallSource(picture)} resizeMode="cover" style={styles.picture} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  cover: {
    width: w1(250),
    height: w1(200),
    justifyContent: 'space-between',
    backgroundColor: colors.surface,
  },
  head: { flexDirection: 'row', alignItems: 'center', height: w1(26) },
  sign: { fontSize: 12, color: priceColor },
  price: { fontSize: 18, fontWeight: '500', color: priceColor },
  kind: { marginLeft: w1(10), fontSize: 10, color: colors.text },
  picture: { width: w1(250), height: w1(174), borderRadius: 3 },
})
