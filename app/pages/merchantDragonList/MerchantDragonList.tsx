import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { type Chip, TagChips } from '../../component/tabs/TagChips'
import { ROOT_TAG } from '../../core/appConstants'
import { goodsCalls } from '../../core/calls/goods'
import { useMount } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { load, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { fetchIndustries, knownIndustries } from '../../home/industryTree'
import { KindFilter } from '../../home/KindFilter'
import { keepSearch } from '../../home/search/searchRecords'
import { type DragonListParams, dragonQuery, isRecommendation, titleOf } from './dragonQuery'
import { GoodsWaterfall } from './GoodsWaterfall'
import { ListHeader } from './ListHeader'
import { SearchBox } from './SearchBox'
import { useGoodsFilter } from './useGoodsFilter'

const { eventFastPage, recommend_event_page } = service({
  eventFastPage: goodsCalls.eventFastPage,
  recommend_event_page: goodsCalls.recommend_event_page,
})

/** The chips of the industries, and the position of the one that is chosen first. */
const chipsOf = (industries: Chip[], tagCode?: string) => {
  if (!industries.length) return { chips: [], selected: 0 }
  const chips = [{ code: ROOT_TAG, name: '全部' }, ...industries]
  const wanted = chips.findIndex(({ code }) => code === tagCode)
  return { chips, selected: Math.max(0, wanted) }
}

/** Goods of all enterprises, by industry, kind and text, or those that the platform recommends. */
export default function MerchantDragonList(params: DragonListParams) {
  const { search, tagCode, typeCode } = params
  const { chips, setChips, filter, select, toggleKind, searchBox } = useGoodsFilter(() => ({
    ...chipsOf(knownIndustries(), tagCode),
    search,
  }))
  const { selected, kind, keyword } = filter
  /** Goods that show until the first page arrives. */
  const [kept, setKept] = useState<GoodsEvent[]>()
  const isAnswered = useRef(false)
  /** Only the list of everything is kept: goods of one search must not show under the next. */
  const isUnfiltered = !typeCode && !selected && !kind && !keyword

  /** Choosing the wanted industry starts the list over: its first page was asked for without it. */
  const loadIndustries = async () => {
    const industries = await fetchIndustries()
    if (!industries) return toast('获取分类列表失败！')
    const loaded = chipsOf(industries, tagCode)
    setChips(loaded.chips, loaded.selected)
  }
  const showKept = async () => {
    const list = await load('productList')
    if (Array.isArray(list) && !isAnswered.current) setKept(list)
  }
  useMount(() => {
    if (!chips.length) loadIndustries()
    if (isUnfiltered) showKept()
  })

  const fetchPage = async (pageIndex: number) => {
    const ask = isRecommendation(params) ? recommend_event_page : eventFastPage
    const answer = await ask(
      dragonQuery(pageIndex, params, { tagCode: chips[selected]?.code, kind, keyword }),
    )
    isAnswered.current = true
    if (answer.success && pageIndex === 1 && isUnfiltered) save('productList', answer.data.list ?? [])
    return answer
  }

  const submit = () => {
    const word = searchBox.text.trim()
    if (word) keepSearch(word)
    searchBox.onSearch()
  }

  return (
    <Page scroll={false}>
      <ListHeader
        back={<BackButton white />}
        title={titleOf(params)}
        search={<SearchBox {...searchBox} onSearch={submit} />}
      >
        <TagChips chips={chips} selected={selected} onSelect={select} light />
      </ListHeader>
      <View style={styles.kinds}>
        <KindFilter chosen={kind} onPress={toggleKind} />
      </View>
      <GoodsWaterfall
        fetchPage={fetchPage}
        query={filter}
        kept={kept}
        onRefreshCallBackFunction={() => !chips.length && loadIndustries()}
        evenRows
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  kinds: { paddingHorizontal: w1(15), paddingVertical: w1(10) },
})
