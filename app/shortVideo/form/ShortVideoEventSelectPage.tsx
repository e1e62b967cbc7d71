import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { Skeleton } from '../../component/states/Skeleton'
import { colors, radius } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { useReply } from '../../core/hooks/useReply'
import { openViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import type { GoodsEvent } from '../../core/types/goods'
import { times } from '../../core/utils/lists'
import { CYList } from '../../large_list/CYList'
import { loadedOf } from '../../large_list/PagerList'
import { DarkPage, darkColors } from '../look'
import { ownMerchantCode } from '../shortVideoApi'
import { TickMark } from '../TickMark'
import { GoodsSummaryView } from './GoodsSummaryView'

const { eventStorePage } = service(goodsCalls)

const loadPage = async (pageIndex: number) => {
  const storeCode = ownMerchantCode()
  if (!storeCode) return { rows: [], last: true }
  return loadedOf(await eventStorePage({ pageIndex, pageLimit: 20, statuses: '[1]', storeCode }))
}

/** The first goods, before they have arrived. */
const skeletons = [
  () => (
    <Skeleton>
      {times(6, place => (
        <View key={place} style={[styles.row, styles.coming]}>
          <View style={styles.picture} />
          <View style={styles.title} />
        </View>
      ))}
    </Skeleton>
  ),
]

interface RowProps {
  data: GoodsEvent
  chosenCode?: string | null
  onChoose: (data: GoodsEvent) => void
}

function ProductRow({ data, chosenCode, onChoose }: RowProps) {
  const isTicked = data.code === chosenCode
  return (
    <View style={styles.row}>
      <Press
        data={data}
        onPress={onChoose}
        accessibilityRole="radio"
        aria-checked={isTicked}
        accessibilityLabel={data.title}
        style={styles.tick}
      >
        <TickMark isTicked={isTicked} />
      </Press>
      <Press onPress={() => openViewAuto('MerchantProduct', { eventCode: data.code })} style={styles.goods}>
        <GoodsSummaryView data={data} />
      </Press>
    </View>
  )
}

/** Chooses the goods of a video among those that the user's enterprise has on sale. */
export default function ShortVideoEventSelectPage({ eventCode }: { eventCode?: string | null }) {
  const reply = useReply<'ShortVideoEventSelectPage'>()
  return (
    <DarkPage title="选择商品" scroll={false}>
      <CYList<GoodsEvent>
        loadPage={loadPage}
        skeletons={skeletons}
        noMorerenderTextColor={colors.hint}
        wrapStyles={styles.list}
        waterfallListRenderEmpty={() => <EmptyView noticeString="暂无在售商品" fontColor={colors.hint} />}
        renderIndexPath={({ item }) => <ProductRow data={item} chosenCode={eventCode} onChoose={reply} />}
      />
    </DarkPage>
  )
}

const styles = StyleSheet.create({
  list: { backgroundColor: darkColors.ground },
  row: { flexDirection: 'row', paddingRight: w1(12) },
  tick: { width: w1(48), alignItems: 'center', justifyContent: 'center' },
  goods: { flex: 1, paddingVertical: w1(10) },
  coming: { gap: w1(12), marginLeft: w1(48), paddingVertical: w1(10) },
  picture: {
    width: w1(100),
    height: w1(100),
    borderRadius: radius.control,
    backgroundColor: darkColors.panel,
  },
  title: { flex: 1, height: w1(16), borderRadius: radius.tag, backgroundColor: darkColors.panel },
})
