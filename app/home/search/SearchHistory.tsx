import ChevronDown from 'lucide-react-native/icons/chevron-down'
import Trash from 'lucide-react-native/icons/trash-2'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchBar } from '../../component/search/SearchBar'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { searchCalls } from '../../core/calls/search'
import { useMount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { openViewAuto } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { NO_ROOM } from '../../core/storage'
import { toast } from '../../core/toast'
import { SearchWords } from './SearchWords'
import { keepSearch, searchRecords } from './searchRecords'

const { searchHotHistory } = service(searchCalls)

export interface SearchHistoryParams {
  /** Given by the mall, whose searches find goods only. */
  searchPage?: string
  selectedTab?: string
}

/** Where a search begins: by typing, by a recent text, or by what others search for. */
export default function SearchHistory({
  searchPage,
  selectedTab = 'SearchContentPageAllTab',
}: SearchHistoryParams) {
  const [records, setRecords] = useState(searchRecords)
  const [hot, setHot] = useState(d.searchHotList ?? [])
  const [city, setCity] = useState(d.city)
  const searches = useRef(0)
  /** Whoever comes back from a search finds the field empty, and 取消 beside it, the only way out. */
  const [returned, setReturned] = useState(0)

  useFocus(() => {
    // The results can add to the history.
    setRecords(searchRecords())
    setReturned(searches.current)
  })
  useMount(async () => {
    const { success, data } = await searchHotHistory('store')
    if (!success || !data) return
    await save('searchHotList', data)
    setHot(data)
  })

  const search = async (typed: string) => {
    const text = typed.trim()
    if (!text) return
    await keepSearch(text)
    setRecords(searchRecords())
    d.search = text
    d.searchCity = city
    searches.current++
    if (searchPage)
      openViewAuto('MerchantDragonList', { search: text, typeCode: ['original', 'universalRebate'] })
    else openViewAuto('SearchAllContentPage', { selectedTab, city })
  }

  const clear = async () => {
    if (await save('searchRecords', [])) toast(NO_ROOM)
    setRecords(searchRecords())
  }

  const chooseCity = async () => {
    const chosen = await openFor('CitySelect', { answersOnly: true })
    if (chosen) setCity(chosen)
  }

  return (
    <Page
      title={
        <View style={styles.bar}>
          <Press
            onPress={chooseCity}
            accessibilityLabel="选择城市"
            aria-valuetext={city?.name ?? ''}
            style={styles.city}
          >
            <AppText numberOfLines={1} style={styles.cityName}>
              {city?.name ?? '选择'}
            </AppText>
            <ChevronDown size={w1(14)} color={colors.text} />
          </Press>
          <SearchBar key={returned} search={search} autoFocus={!returned} bShowRightView />
        </View>
      }
      backgroundColor={colors.surface}
      contentStyle={styles.content}
    >
      <SearchWords
        title="历史记录"
        words={records}
        onPress={search}
        right={
          <Press onPress={clear} accessibilityLabel="清空" style={styles.clear}>
            <Trash size={w1(14)} color={colors.hint} />
            <AppText style={styles.clearText}>清空</AppText>
          </Press>
        }
      />
      <SearchWords title="热门搜索" words={hot.map(({ keyword }) => keyword)} onPress={search} />
    </Page>
  )
}

const styles = StyleSheet.create({
  bar: { width: '100%', flexDirection: 'row', alignItems: 'center', paddingLeft: w1(12) },
  city: { height: w1(44), flexDirection: 'row', alignItems: 'center', gap: w1(2) },
  cityName: { maxWidth: w1(60), fontSize: 15, color: colors.title },
  content: { paddingHorizontal: w1(16), paddingBottom: w1(24) },
  clear: { flexDirection: 'row', alignItems: 'center', gap: w1(4), paddingVertical: w1(8) },
  clearText: { fontSize: 13, color: colors.hint },
})
