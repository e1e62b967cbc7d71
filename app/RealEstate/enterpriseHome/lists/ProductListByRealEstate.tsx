import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import type { SourceRecord } from '../../../core/types/source'
import { AgencyProductItem, sourceCellHeight } from '../../../goods/browse/AgencyProductItem'
import { GoodsSkeleton } from '../../../home/feeds/FeedSkeletons'
import { CYList } from '../../../large_list/CYList'
import { type Paging, quietPage } from '../../../large_list/paging'
import { renderNoRows } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { merchantHomeApi } from '../merchantHomeApi'

/** A real-estate source is loaded anew, for the sake of its attachment. */
const openSource = (data: SourceRecord) =>
  openView('GroupGoodsDetail', data.typeCode === 'estate' ? { productCode: data.code } : { data })

const renderSource = (data: SourceRecord) => (
  <View>
    <AgencyProductItem data={data} onPress={() => openSource(data)} />
  </View>
)

const renderGap = () => <View style={{ height: w1(10) }} />

const renderFooter = ({ items, ended, failed }: Paging<SourceRecord>, onMore: () => void) => {
  if (!items.length) return null
  const label = ended ? '———— 没有更多的数据 ————' : failed ? '点击加载更多' : '正在加载中.....'
  return (
    <Press onPress={onMore}>
      <AppText style={styles.footer}>{label}</AppText>
    </Press>
  )
}

/** The sources that an enterprise offers to agents. */
export default function ProductListByRealEstate({ code }: { code: string }) {
  const loadPage = async (pageIndex: number) => {
    const answer = await merchantHomeApi.productPage({
      pageIndex,
      pageLimit: 10,
      storeCode: code,
      isChannel: 1,
      statuses: '[1]',
    })
    return quietPage(answer)
  }

  return (
    <Page back title="该企业货源列表" scroll={false}>
      <CYList<SourceRecord>
        type="waterfallList"
        loadPage={loadPage}
        renderItem={renderSource}
        initItemHeight={sourceCellHeight()}
        itemOfferLeft={w1(12)}
        renderHeader={renderGap}
        renderPagingFooter={renderFooter}
        waterfallListRenderEmpty={renderNoRows}
        skeletons={[GoodsSkeleton]}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  footer: { ...type.note, padding: w1(16), textAlign: 'center', color: colors.hint },
})
