import CircleCheck from 'lucide-react-native/icons/circle-check'
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { PriceText } from '../../../component/text/PriceText'
import { colors, type } from '../../../component/theme'
import { fen2yuan } from '../../../core/utils/money'
import { isDepositKind } from '../../../core/utils/productLabels'
import { MerchantNewsItem } from '../blocks/MerchantNewsItem'
import { BuyMark, isOwnPost, NewsBottomBar, NewsCard, NewsContactButton } from '../blocks/NewsCard'
import { NewsShareBar } from '../blocks/NewsShareBar'
import { paramsOf } from '../postFacts'
import type { CardKindProps } from './kindProps'
import { PostContentView } from './NewsItemBody'

/** A feed item that presents goods. */
export function ProductNewsItem({ data, itemHeightData, onPress, onPressShowMore }: CardKindProps) {
  const { price = 0, productTypeCode, addressTypeName, activityTypeName } = paramsOf(data)
  return (
    <NewsCard data={data} height={itemHeightData.totalHeight} onPress={onPress}>
      <PostContentView data={data} itemHeightData={itemHeightData} />
      <View style={[styles.offer, { height: itemHeightData.eventInfoHeight }]}>
        <View>
          <PriceText yuan={fen2yuan(price)} isDeposit={isDepositKind(productTypeCode)} />
          <View style={styles.labels}>
            {[addressTypeName, activityTypeName].filter(Boolean).map((label, place) => (
              <Fragment key={place}>
                <CircleCheck size={w1(12)} color={colors.main} />
                <AppText style={styles.label}>{label}</AppText>
              </Fragment>
            ))}
          </View>
        </View>
        <BuyMark />
      </View>
      <NewsBottomBar
        end={!isOwnPost(data) && <MerchantNewsItem data={data} onPressShowMore={onPressShowMore} />}
      >
        <NewsShareBar data={data} />
        <NewsContactButton data={data} />
      </NewsBottomBar>
    </NewsCard>
  )
}

const styles = StyleSheet.create({
  offer: { marginTop: w1(16), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  labels: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  label: { ...type.note, marginRight: w1(8), color: colors.muted },
})
