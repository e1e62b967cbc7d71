import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { colors } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { newsTypeCalls } from '../../core/calls/news'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { service } from '../../core/service'
import { NoPage } from '../../large_list/paging'
import { NewsItem } from '../../merchantNews/newItem/NewsItem'
import { EMPTY_LIST, useQueryPages } from '../list/PagedRows'
import { useCategoryFilter } from '../list/useCategoryFilter'

const calls = service({ ...merchantCalls, ...newsTypeCalls })

/** Few, because the block stands in a scroll view that mounts all of them. */
const PAGE_SIZE = 5

interface Props {
  /** Code of the enterprise. */
  code: string
  scene?: string
  sceneDT?: string
  /** Ends the list with a button to the enterprise's goods. */
  bShowBottomBtn?: boolean
  onPressChangeTab?: () => void
  /** Called after every answered request, like `onPressSetStatus`. */
  onPressRefresh?: (isRefreshing: boolean) => void
  onPressSetStatus?: (status: 'content') => void
  backgroundColor?: string
}

/** The posts of one enterprise by their types, at the foot of a page that scrolls. */
export function MerchantNewsBlock({
  code,
  scene,
  sceneDT,
  bShowBottomBtn,
  onPressChangeTab,
  onPressRefresh,
  onPressSetStatus,
  backgroundColor,
}: Props) {
  const { filter, choose } = useCategoryFilter()
  const types = useAnswer(() => calls.bizUserMerchantNewPublishedTypeList({ merchantCode: code, hidden: 1 }))
  const { pager, paging } = useQueryPages(filter, async ({ categoryCode }, pageIndex) => {
    const answer = await calls.bizUserMerchantNewPage({
      pageIndex,
      pageLimit: PAGE_SIZE,
      scope: 'merchant',
      includePlatform: true,
      setMerchant: true,
      merchantCode: code,
      hidden: 1,
      type: categoryCode || undefined,
    })
    onPressRefresh?.(false)
    onPressSetStatus?.('content')
    if (!answer.success) throw new NoPage('获取动态列表失败！')
    return answer
  })
  const { items, running, ended, failed, answered } = paging
  useListen('merchantNewReLoad', () => {
    pager.reload()
    types.refresh()
  })
  useListen('merchantNewDel', id => pager.setItems(items.filter(post => post.id !== id)))

  const renderFooter = () => {
    if (running || !(answered || failed)) return <TextButton label="正在加载" labelStyle={styles.more} />
    if (failed || (items.length && !ended))
      return <TextButton label="点击加载更多" labelStyle={styles.more} onPress={() => pager.more()} />
    return bShowBottomBtn && <BigButton label="点击查看商品" onPress={onPressChangeTab} />
  }

  const chips = types.data?.map(one => ({ code: one.type, name: one.typeName })) ?? []
  return (
    <View style={{ backgroundColor }}>
      <CategoryChipBar
        solid
        data={[{ code: null, name: '全部动态' }, ...chips]}
        categoryCode={filter.categoryCode}
        changeEventType={choose}
      />
      <View style={styles.posts}>
        {items.map(post => (
          <NewsItem key={post.id} data={post} bShowBuyButton scene={scene} sceneDT={sceneDT} />
        ))}
        {answered && !items.length && (
          <EmptyView noticeString={EMPTY_LIST} height={w1(220)} fontColor={colors.muted} />
        )}
        {renderFooter()}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  posts: { alignItems: 'center', gap: w1(10), paddingBottom: w1(12) },
  more: { color: colors.muted },
})
