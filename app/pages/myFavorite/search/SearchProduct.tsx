import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { goodsCalls } from '../../../core/calls/goods'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { GoodsEvent } from '../../../core/types/goods'
import { keepSearch } from '../../../home/search/searchRecords'
import { GoodsWaterfall } from '../../merchantDragonList/GoodsWaterfall'
import { SearchResultItem } from './SearchResultItem'

const { eventFastPage } = service(goodsCalls)

export interface SearchProductParams {
  /** Searches the goods of this enterprise only. */
  code?: string
  /** Makes the screen a picker, which closes with the choice. */
  onChosen?: (goods: GoodsEvent) => void
}

/** All goods that the present search finds. */
export default function SearchProduct({ code, onChosen }: SearchProductParams) {
  const { exitView } = useScreen()
  const [query, setQuery] = useState({ keyword: d.search })
  const [selectedIndex, setSelectedIndex] = useState(0)

  const fetchPage = (page: number, isFirst: boolean) =>
    eventFastPage({ pageIndex: isFirst ? 0 : page, pageLimit: 10, ...query, storeCode: code })

  const search = (typed: string) => {
    const text = typed.trim()
    if (!text) return
    keepSearch(text)
    d.search = text
    d.searchCity = null
    setSelectedIndex(0)
    setQuery({ keyword: text })
  }

  const send = (goods: GoodsEvent) => {
    onChosen?.(goods)
    exitView()
  }

  const renderChoice = (goods: GoodsEvent, index: number) => (
    <SearchResultItem
      data={goods}
      index={index}
      selectedIndex={selectedIndex}
      onSelect={setSelectedIndex}
      onSend={send}
    />
  )

  return (
    <Page
      back
      title={
        <View style={styles.field}>
          <SearchBar search={search} autoFocus={false} />
        </View>
      }
      right={<BarButton onPress={exitView}>取消</BarButton>}
      scroll={false}
      contentStyle={styles.content}
    >
      <GoodsWaterfall
        fetchPage={fetchPage}
        query={query}
        renderItem={onChosen && renderChoice}
        evenRows
        shares
        footer="more"
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  field: { width: '100%', paddingLeft: w1(32), paddingRight: w1(46) },
  content: { paddingTop: w1(8) },
})
