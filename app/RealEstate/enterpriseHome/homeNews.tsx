import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { Bone, Skeleton } from '../../component/states/Skeleton'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import type { NewsQuery } from '../../core/calls/merchants'
import type { CategoryCode, CategoryEntry } from '../../core/types/category'
import type { NewsRecord } from '../../core/types/news'
import { loadedOf } from '../../large_list/PagerList'
import type { Loaded } from '../../large_list/paging'
import { getNewsItemViewHeight } from '../../merchantNews/newItem/itemHeights'
import { NewsItem } from '../../merchantNews/newItem/NewsItem'
import { EstateCard } from '../blocks/EstateSectionTitle'
import { merchantHomeApi } from './merchantHomeApi'

const GAP = w1(10)

/**
 * A page of an enterprise's posts, of one type or of all, and how many the platform puts on one. A failure is told with
 * `failure`, else with its own message.
 */
export const loadHomeNews = async (
  query: Pick<NewsQuery, 'merchantCode' | 'pageIndex' | 'pageLimit' | 'type'> & { useCache?: 'no' },
  failure?: string,
): Promise<Loaded<NewsRecord> & { limit?: number }> => {
  const answer = await merchantHomeApi.merchantNewsPageAsync({
    scope: 'merchant',
    includePlatform: true,
    setMerchant: true,
    hidden: 1,
    ...query,
    type: query.type ?? undefined,
  })
  const loaded = loadedOf(answer, failure)
  return {
    ...loaded,
    limit: answer.data?.limit,
    rows: loaded.rows.map(post => ({ ...post, height: getNewsItemViewHeight(post) + GAP })),
  }
}

/** The types under which an enterprise has published, as chips; null when they cannot be had. */
export const loadNewsTypes = async (merchantCode: string): Promise<CategoryEntry[] | null> => {
  const { success, data } = await merchantHomeApi.bizUserMerchantNewPublishedTypeList({
    merchantCode,
    hidden: 1,
  })
  return success ? (data ?? []).map(({ type, typeName }) => ({ code: type, name: typeName })) : null
}

/** The chosen chip, or "all" once it is gone. */
export const stillAmong = (code: CategoryCode, chips: CategoryEntry[]): CategoryCode =>
  chips.some(chip => chip.code === code) ? code : null

export function NewsTypeChips({
  types,
  selected,
  onSelect,
}: {
  types: CategoryEntry[]
  selected: CategoryCode
  onSelect: (code: CategoryCode) => void
}) {
  if (!types.length) return <View style={styles.gap} />
  return (
    <CategoryChipBar
      solid
      data={[{ code: null, name: '全部' }, ...types]}
      categoryCode={selected}
      changeEventType={onSelect}
    />
  )
}

export const renderPost = (post: NewsRecord) => (
  <View style={styles.post}>
    <NewsItem data={post} bShowBuyButton />
  </View>
)

export const NewsSkeleton = () => (
  <Skeleton>
    <EstateCard>
      <View style={styles.head}>
        <Bone width={w1(36)} height={w1(36)} />
        <Bone width={w1(150)} height={w1(10)} />
      </View>
      <Bone height={w1(10)} />
      <Bone height={w1(290)} />
    </EstateCard>
  </Skeleton>
)

const styles = StyleSheet.create({
  gap: { height: w1(12) },
  post: { width: w1(343), marginHorizontal: 'auto' },
  head: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
})
