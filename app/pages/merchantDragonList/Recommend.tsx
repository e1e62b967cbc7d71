import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { KindFilter } from '../../home/KindFilter'
import { CategoryChips } from './CategoryChips'
import { GoodsWaterfall } from './GoodsWaterfall'
import { ListHeader } from './ListHeader'
import { fetchRecommendedCode, storeCategoryQuery, storeGoodsQuery } from './recommendedStore'
import { SearchBox } from './SearchBox'
import { useGoodsFilter } from './useGoodsFilter'

const { eventType_eventTypeListget, eventFastHomePage } = service(goodsCalls)

const headColors = ['#F4511E', '#FF8A50'] as const

/** The code of the goods without a category. */
const OTHER = 0

export interface RecommendParams {
  typeCode?: string
  /** JSON text of the advert that leads here. */
  recommendData?: string
}

/** The goods of the enterprise that the platform recommends now, by the enterprise's own categories. */
export default function Recommend() {
  const { chips, setChips, filter, select, selectCode, toggleKind, searchBox } = useGoodsFilter()
  const { selected, kind, keyword } = filter
  const merchantCode = useRef('')

  const loadCategories = async () => {
    const answer = await eventType_eventTypeListget(storeCategoryQuery(merchantCode.current, 1))
    if (!answer.success || !answer.data) return
    const { typeList = [], otherCount } = answer.data
    setChips([
      { code: null, name: '全部' },
      ...typeList.filter(({ code }) => code !== 'official'),
      ...(otherCount > 0 ? [{ code: OTHER, name: '其他' }] : []),
    ])
  }

  /** The first page waits for the enterprise's code, and a retry asks for it again. */
  const fetchPage = async (pageIndex: number) => {
    merchantCode.current ||= await fetchRecommendedCode()
    if (!merchantCode.current) return null
    // The categories are asked for with every first page, until they have come.
    if (pageIndex === 1 && !chips.length) loadCategories()
    const choice = { categoryCode: chips[selected]?.code, kind, keyword }
    return eventFastHomePage(storeGoodsQuery(merchantCode.current, pageIndex, choice))
  }

  const openCategories = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: merchantCode.current,
      bShowAllCategory: true,
      bShowNoneCategory: chips.at(-1)?.code === OTHER,
      eventTypeParams: storeCategoryQuery(merchantCode.current, 1),
    })
    if (chosen) selectCode(chosen[0].code)
  }

  const renderFilter = () => (
    <View style={styles.categories}>
      <CategoryChips
        chips={chips}
        selected={selected}
        onSelect={select}
        onShowAll={chips.length ? openCategories : undefined}
      />
      <View style={styles.kinds}>
        <KindFilter chosen={kind} onPress={toggleKind} />
      </View>
    </View>
  )

  return (
    <Page scroll={false}>
      <ListHeader back={<BackButton white />} search={<SearchBox {...searchBox} />} ground={headColors} />
      <GoodsWaterfall fetchPage={fetchPage} query={filter} stickyContent={renderFilter} shares />
    </Page>
  )
}

const styles = StyleSheet.create({
  categories: { backgroundColor: colors.page },
  kinds: { paddingHorizontal: w1(15), paddingVertical: w1(10) },
})
