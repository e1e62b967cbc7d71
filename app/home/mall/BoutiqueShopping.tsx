import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { Chip } from '../../component/tabs/TagChips'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { save } from '../../core/state'
import { CategoryChips } from '../../pages/merchantDragonList/CategoryChips'
import type { DragonListParams } from '../../pages/merchantDragonList/dragonQuery'
import { dragonQuery, isRecommendation, titleOf } from '../../pages/merchantDragonList/dragonQuery'
import { GoodsWaterfall } from '../../pages/merchantDragonList/GoodsWaterfall'
import {
  fetchRecommendedCode,
  storeCategoryQuery,
  storeGoodsQuery,
} from '../../pages/merchantDragonList/recommendedStore'
import { SearchBox } from '../../pages/merchantDragonList/SearchBox'
import { useGoodsFilter } from '../../pages/merchantDragonList/useGoodsFilter'
import { AdvertBlock } from '../adverts/AdvertBlock'
import { fetchIndustries, knownIndustries } from '../industryTree'
import { KindFilter } from '../KindFilter'
import type { BoutiqueHeaderHandle } from './BoutiqueHeader'
import { BoutiqueHeader, boutiqueHeaderHeight } from './BoutiqueHeader'

const calls = service(goodsCalls)
const BANNER = w1(164)
const NO_SORTING = { sortType: undefined, sortOrder: undefined }

const boutiqueTitle = (params: DragonListParams) => {
  if (params.typeName) return params.typeName
  if (params.search) return '搜索商品'
  return params.typeCode === 'universalRebate' || isRecommendation(params) ? titleOf(params) : '精品购物'
}

const renderBanner = () => (
  <View style={{ paddingTop: boutiqueHeaderHeight() }}>
    <GradientGround from={colors.main} to={colors.surface} />
    <AdvertBlock height={BANNER} />
  </View>
)

/** A small mall: goods of all enterprises by industry, or those of the recommended one by its categories. */
export default function BoutiqueShopping(params: DragonListParams) {
  const { chips, setChips, filter, select, selectCode, toggleKind, toggleNewest, searchBox } = useGoodsFilter(
    () => ({ search: params.search }),
  )
  const { selected, kind, keyword, isNewestFirst = false } = filter
  const header = useRef<BoutiqueHeaderHandle>(null)
  const isRecommended = isRecommendation(params)
  /** The code of the recommended enterprise. */
  const merchantCode = useRef('')
  /** The chips could not be loaded: the next first page asks for them again. */
  const lacksChips = useRef(false)

  const fetchMerchantCode = async () => {
    merchantCode.current ||= await fetchRecommendedCode()
    return merchantCode.current
  }

  const fetchCategories = async (): Promise<Chip[] | null> => {
    const code = await fetchMerchantCode()
    if (!code) return null
    const { success, data } = await calls.eventType_eventTypeListget(storeCategoryQuery(code, 0))
    return success ? (data.typeList ?? []).filter(({ code }) => code !== 'official') : null
  }

  const loadChips = async () => {
    const known = knownIndustries()
    const fetchChips = isRecommended ? fetchCategories : fetchIndustries
    const list = !isRecommended && known.length ? known : await fetchChips()
    lacksChips.current = !list
    if (!list) return
    const loaded = [{ code: ROOT_TAG, name: '全部' }, ...list]
    const wanted = loaded.findIndex(({ code }) => code === params.tagCode)
    setChips(loaded, wanted)
  }
  useMount(loadChips)

  const fetchPage = async (pageIndex: number) => {
    if (pageIndex === 1 && lacksChips.current) loadChips()
    const tagCode = chips[selected]?.code
    const sorting = isNewestFirst ? ({ sortType: 'time', sortOrder: 'desc' } as const) : NO_SORTING
    if (isRecommended) {
      const storeCode = await fetchMerchantCode()
      if (!storeCode) return null
      const choice = { categoryCode: selected ? tagCode : undefined, kind, keyword }
      return calls.eventFastHomePage({ ...storeGoodsQuery(storeCode, pageIndex, choice), ...sorting })
    }
    const answer = await calls.eventFastPage({
      ...dragonQuery(pageIndex, params, { tagCode, kind, keyword }),
      ...sorting,
      pageLimit: 20,
    })
    const isUnfiltered = !params.typeCode && !selected && !kind && !keyword
    if (answer.success && pageIndex === 1 && isUnfiltered) save('productList', answer.data.list)
    return answer
  }

  const openCategories = async () => {
    const chosen = await openFor('MerchantCardCategorySelectPage', {
      merchantCode: merchantCode.current,
      eventTypeParams: storeCategoryQuery(merchantCode.current, 1),
      bShowAllCategory: true,
    })
    if (chosen) selectCode(chosen[0].code)
  }

  const renderFilter = () => (
    <View style={styles.block}>
      <CategoryChips
        chips={chips}
        selected={selected}
        onSelect={select}
        onShowAll={isRecommended ? openCategories : undefined}
      />
      <View style={styles.choices}>
        <Press guard={0} onPress={toggleNewest} aria-selected={isNewestFirst} hitSlop={w1(8)}>
          <AppText style={isNewestFirst ? styles.chosen : styles.choice}>时间最新</AppText>
        </Press>
        <KindFilter chosen={kind} onPress={toggleKind} />
      </View>
    </View>
  )

  return (
    <Page scroll={false}>
      <GoodsWaterfall
        fetchPage={fetchPage}
        query={filter}
        renderHeader={renderBanner}
        stickyContent={renderFilter}
        shrinkHeight={BANNER}
        onScroll={({ nativeEvent }) => header.current?.follow(nativeEvent.contentOffset.y)}
        footer="text"
        evenRows
      />
      <BoutiqueHeader ref={header} back={<BackButton white />} title={boutiqueTitle(params)}>
        <SearchBox {...searchBox} />
      </BoutiqueHeader>
    </Page>
  )
}

const styles = StyleSheet.create({
  block: { backgroundColor: colors.page },
  choices: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    paddingHorizontal: w1(15),
    paddingVertical: w1(10),
  },
  choice: { ...type.note, color: colors.muted },
  chosen: { ...type.note, fontWeight: '600', color: colors.main },
})
