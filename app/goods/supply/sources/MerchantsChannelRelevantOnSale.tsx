import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { goodsCalls } from '../../../core/calls/goods'
import { useMount } from '../../../core/hooks/lifetime'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { UNSORTED } from '../../../core/types/category'
import type { SourceRecord } from '../../../core/types/source'
import { goodsMedia } from '../../../core/utils/goodsMedia'
import { isImage } from '../../../core/utils/mediaAddress'
import { actingCode } from '../../acting'
import { useCategories } from '../../browse/useCategories'
import { PagedRows, useQueryPages } from '../../list/PagedRows'
import { OnSaleGoodsCard, onSaleCardHeight } from './OnSaleGoodsCard'

const { eventStorePage, eventType_eventTypeListget } = service(goodsCalls)

export interface OnSaleParams {
  data?: SourceRecord & { permissionCode?: string | null }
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
export default function MerchantsChannelRelevantOnSale({ data }: OnSaleParams) {
  const [query] = useState(() => ({
    productCode: data?.code,
    storeCode: actingCode(data ?? {}),
    statuses: '[1]',
  }))
  const { typeList, filter, choose, load } = useCategories(() =>
    eventType_eventTypeListget({ ...query, excludeEmpty: 1 }),
  )
  useMount(load)
  const pages = useQueryPages(filter, async (chosen, pageIndex) =>
    data ? eventStorePage({ ...query, pageIndex, pageLimit: 10, ...chosen }) : null,
  )

  const openPicker = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: query.storeCode,
      eventTypeParams: { ...query, countEvent: 1, excludeEmpty: 1 },
      bShowAllCategory: true,
      bShowNoneCategory: true,
    })
    if (chosen) choose(chosen[0].code)
  }

  return (
    <Page title="关联在售" back scroll={false} header={data && <SourceHeader source={data} />}>
      <CategoryChipBar
        data={[{ code: null, name: '全部商品' }, ...typeList, UNSORTED]}
        categoryCode={filter.categoryCode}
        changeEventType={choose}
        onShowAll={typeList.length > 2 ? openPicker : undefined}
      />
      <PagedRows
        {...pages}
        columns={2}
        sides={w1(12)}
        heightOf={onSaleCardHeight}
        renderItem={goods => <OnSaleGoodsCard data={goods} />}
        onPull={load}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { gap: w1(8), padding: w1(16), marginBottom: w1(10), backgroundColor: colors.surface },
  pictures: { flexDirection: 'row', gap: w1(12) },
  counts: { flexDirection: 'row', justifyContent: 'space-between' },
  count: { ...type.note, color: colors.muted },
})
