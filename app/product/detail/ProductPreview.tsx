import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { AppText } from '../../component/text/AppText'
import { PriceText } from '../../component/text/PriceText'
import { colors, type } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { listPrice } from '../../home/goodsCard'
import type { ProductOpening } from './referral'

/** Stands in for goods that are loading: what the list knew of them is drawn where the page will have it. */
export function ProductPreview({ data = {} }: { data?: ProductOpening['data'] }) {
  const { width } = screenSize()
  const cover = goodsCover(data.fileJson)
  const price = listPrice(data)
  return (
    <View style={styles.page}>
      {cover ? (
        <NetImage source={{ uri: cover }} width={width} height={width} thumbnailRatio={1.2} />
      ) : (
        <Bone height={width} round={0} />
      )}
      <View style={styles.texts}>
        {price === undefined ? (
          <Bone width="40%" height={w1(28)} />
        ) : (
          <PriceText yuan={fen2yuan(price)} size={28} />
        )}
        {data.title ? (
          <AppText style={styles.title}>{data.title}</AppText>
        ) : (
          <Bone width="85%" height={w1(18)} />
        )}
        <Skeleton>
          <View style={styles.bones}>
            <Bone width="60%" />
            <Bone height={w1(45)} />
            <Bone height={w1(45)} />
          </View>
        </Skeleton>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.surface },
  texts: { padding: w1(16), gap: w1(10) },
  title: { ...type.heading, lineHeight: 25, color: colors.title },
  bones: { gap: w1(14) },
})
