import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { MerchantListRecord } from '../../../core/types/directory'
import type { GoodsEvent } from '../../../core/types/goods'
import type { NewsRecord } from '../../../core/types/news'
import { NewsItem } from '../../../merchantNews/newItem/NewsItem'
import { GoodsCell } from '../../merchantDragonList/GoodsCell'
import { openHome } from '../MerchantList'

export interface Found {
  merchants: MerchantListRecord[]
  goods: GoodsEvent[]
  news: NewsRecord[]
}

interface Props {
  found: Found
  onOpenAll: (kind: keyof Found) => void
  onShare: (goods: GoodsEvent) => void
}

const LOGO = w1(48)

export function SearchContentPageAllTab({ found, onOpenAll, onShare }: Props) {
  const { merchants, goods, news } = found
  if (!merchants.length && !goods.length && !news.length)
    return <EmptyView noticeString="努力搜索完成，但列表空空如也" fontColor={colors.hint} />
  const heading = (kind: keyof Found, title: string) =>
    found[kind].length > 0 && (
      <Press data={kind} onPress={onOpenAll} style={styles.heading}>
        <AppText style={type.title}>{title}</AppText>
        <ChevronRight size={w1(18)} color={colors.hint} />
      </Press>
    )
  return (
    <View style={styles.tab}>
      {heading('merchants', '相关企业')}
      {merchants.length > 0 && (
        <View style={styles.merchants}>
          {merchants.map(one => (
            <Press key={one.code} data={one} onPress={openHome} style={styles.merchant}>
              <View style={styles.logo}>
                {Boolean(one.headimg) && (
                  <NetImage
                    source={{ uri: one.headimg }}
                    width={LOGO}
                    height={LOGO}
                    borderRadius={radius.control}
                  />
                )}
              </View>
              <AppText numberOfLines={2} style={styles.name}>
                {one.name}
              </AppText>
            </Press>
          ))}
        </View>
      )}
      {heading('goods', '商品')}
      <View style={styles.goods}>
        {goods.map((one, index) => (
          <View key={one.code}>
            <GoodsCell data={one} index={index} width={167} isWaterfallList={false} onShare={onShare} />
          </View>
        ))}
      </View>
      {heading('news', '动态')}
      <View style={styles.news}>
        {news.map(post => (
          <NewsItem key={post.id} data={post} bShowBuyButton />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  tab: { paddingHorizontal: w1(16), paddingBottom: w1(24) },
  heading: { height: w1(48), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  merchants: {
    flexDirection: 'row',
    paddingVertical: w1(12),
    paddingHorizontal: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  merchant: { width: '20%', alignItems: 'center', gap: w1(6), paddingHorizontal: w1(2) },
  logo: { height: LOGO },
  name: { ...type.tiny, textAlign: 'center' },
  goods: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: w1(9) },
  news: { gap: w1(10) },
})
