import { StyleSheet, View } from 'react-native'
import { colors } from '../../../component/theme'
import { MerchantNewsItem } from '../blocks/MerchantNewsItem'
import { NewsBarAction, NewsBottomBar, NewsCard, NewsContactButton } from '../blocks/NewsCard'
import { NewsGoodsLine } from '../blocks/NewsGoodsLine'
import { NewsItemHeader } from '../blocks/NewsItemHeader'
import { NewsItemText } from '../blocks/NewsItemText'
import { NewsMediaView } from '../blocks/NewsMediaView'
import { NewsShareBar } from '../blocks/NewsShareBar'
import { ex_marginTopEventHeight } from '../itemHeights'
import { openEvent } from '../openNews'
import type { CardKindProps } from './kindProps'

type ContentProps = Pick<CardKindProps, 'data' | 'itemHeightData' | 'bShowBuyButton'> & { width?: number }

/** Header, text, media and the first goods: what stands above a card's divider. */
export function PostContentView({ data, itemHeightData, bShowBuyButton, width }: ContentProps) {
  const block = { data, itemHeightData }
  return (
    <>
      <NewsItemHeader {...block} />
      <NewsItemText {...block} />
      <NewsMediaView {...block} imageWidth={width} />
      {Boolean(itemHeightData.eventHeight) && (
        <View style={styles.goods}>
          <NewsGoodsLine
            data={data.eventList?.[0]}
            width={width ?? '100%'}
            bShowBuyButton={bShowBuyButton}
            onPress={openEvent}
          />
        </View>
      )}
    </>
  )
}

function CardPageActions({ data, newKey = 0, onPressTop, onPressClerkShow }: CardKindProps) {
  return (
    <>
      <NewsBarAction
        label={newKey ? '置顶' : '已置顶'}
        color={newKey ? undefined : colors.main}
        onPress={() => onPressTop?.({ level: data.level ? 0 : 1, data, newKey })}
      />
      {Boolean(data.clerk) && (
        <NewsBarAction label="取消内容展示" onPress={() => onPressClerkShow?.({ level: 0, data, newKey })} />
      )}
    </>
  )
}

/** An ordinary post. */
export function NewsItemBody(props: CardKindProps) {
  const { data, itemHeightData, onPress, bInClerkPage, permissionData, onPressShowMore } = props
  const menu = (
    <MerchantNewsItem data={data} permissionData={permissionData} onPressShowMore={onPressShowMore} />
  )
  return (
    <NewsCard data={data} height={itemHeightData.totalHeight} onPress={onPress}>
      <PostContentView {...props} />
      <NewsBottomBar end={bInClerkPage ? <CardPageActions {...props} /> : menu}>
        <NewsShareBar data={data} />
        <NewsContactButton data={data} />
      </NewsBottomBar>
    </NewsCard>
  )
}

const styles = StyleSheet.create({ goods: { marginTop: ex_marginTopEventHeight } })
