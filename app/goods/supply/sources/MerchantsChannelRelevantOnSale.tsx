import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { type Category, type CategoryCode, UNSORTED } from '../../../core/types/category'
import type { SourceRecord } from '../../../core/types/source'
import { goodsMedia } from '../../../core/utils/goodsMedia'
import { isImage } from '../../../core/utils/mediaAddress'
import { BaseScreen } from '../../../shell/BaseScreen'
import { actingCode } from '../../acting'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { OnSaleGoodsCard, onSaleCardHeight } from './OnSaleGoodsCard'

const { eventStorePage, eventType_eventTypeListget } = service(goodsCalls)

export interface OnSaleParams {
  data?: SourceRecord & { permissionCode?: string | null }
}

interface State {
  typeList: Category[]
  categoryCode: CategoryCode
}

function SourceHeader({ source }: { source: SourceRecord }) {
  const pictures = goodsMedia(source.fileJson).illustration.filter(isImage).slice(0, 3)
  return (
    <View style={styles.header}>
      <View style={styles.pictures}>
        {pictures.map(uri => (
          <NetImage key={uri} source={{ uri }} width={w1(100)} height={w1(90)} borderRadius={4} />
        ))}
      </View>
      <AppText numberOfLines={1} style={type.title}>
        {source.name}
      </AppText>
      <View style={styles.counts}>
        <AppText style={styles.count}>{`库存数：${source.stock ?? 0}`}</AppText>
        <AppText style={styles.count}>{`已关联在售商品：${source.onshelfNum ?? 0}`}</AppText>
      </View>
    </View>
  )
}

/** The goods that an enterprise has on sale from one source. */
export default class MerchantsChannelRelevantOnSale extends BaseScreen<OnSaleParams, State> {
  state: State = { typeList: [], categoryCode: null }
  private query = {
    productCode: this.params.data?.code,
    storeCode: actingCode(this.params.data ?? {}),
    statuses: '[1]',
  }
  private pager = pagerOf(
    async pageIndex =>
      this.params.data
        ? eventStorePage({ ...this.query, pageIndex, pageLimit: 10, categoryCode: this.state.categoryCode })
        : null,
    () => this.forceUpdate(),
  )

  async componentDidMount() {
    this.pager.refresh()
    const answer = await this.latest(eventType_eventTypeListget({ ...this.query, excludeEmpty: 1 }))
    if (answer?.success) this.setState({ typeList: answer.data.typeList })
  }

  private changeEventType = (categoryCode: CategoryCode) =>
    this.setState({ categoryCode }, () => this.pager.refresh(true))

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.query.storeCode,
      eventTypeParams: { ...this.query, countEvent: 1, excludeEmpty: 1 },
      bShowAllCategory: true,
      bShowNoneCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  renderContentView() {
    const { data } = this.params
    const { typeList, categoryCode } = this.state
    return (
      <Page
        title="关联在售"
        back={this.getBackView()}
        scroll={false}
        header={data && <SourceHeader source={data} />}
      >
        <CategoryChipBar
          data={[{ code: null, name: '全部商品' }, ...typeList, UNSORTED]}
          categoryCode={categoryCode}
          changeEventType={this.changeEventType}
          onShowAll={typeList.length > 2 ? this.openPicker : undefined}
        />
        <PagedRows
          pager={this.pager}
          columns={2}
          sides={w1(12)}
          heightOf={onSaleCardHeight}
          renderItem={goods => <OnSaleGoodsCard data={goods} />}
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  header: { gap: w1(8), padding: w1(16), marginBottom: w1(10), backgroundColor: colors.surface },
  pictures: { flexDirection: 'row', gap: w1(12) },
  counts: { flexDirection: 'row', justifyContent: 'space-between' },
  count: { ...type.note, color: colors.muted },
})
