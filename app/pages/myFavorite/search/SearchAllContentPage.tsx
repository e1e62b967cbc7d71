import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Centred, Link } from '../../../component/form/rows'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchBar } from '../../../component/search/SearchBar'
import { GoodsSharePanel } from '../../../component/shareModule/GoodsSharePanel'
import type { PageState } from '../../../component/states/multiStateConfig'
import type { Answer } from '../../../core/call'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useFields } from '../../../core/hooks/useFields'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { GoodsEvent } from '../../../core/types/goods'
import type { City } from '../../../core/types/places'
import { type Found, SearchContentPageAllTab } from './SearchContentPageAllTab'
import { findMerchants, firstGoods, firstNews } from './searchApi'

export interface SearchResultsParams {
  /** Neither is read: the page has one tab, and takes the city from `d.searchCity`. */
  selectedTab?: string
  city?: City | null
}

const NOTHING: Found = { merchants: [], goods: [], news: [] }

/** The overview of a search: a few enterprises, goods and posts, each leading to all of its kind. */
export default function SearchAllContentPage() {
  const { latest } = useScreen()
  const [status, setStatus] = useState<PageState>('init')
  const [found, change] = useFields<Found>(NOTHING)
  /** A section may be missing only because it could not be loaded. */
  const [isIncomplete, setIncomplete] = useState(false)
  const [shared, setShared] = useState<GoodsEvent | null>(null)
  const text = useRef(d.search)

  /** Shows a section as soon as it has something. Answers whether the call worked; null once a newer search runs. */
  const find = async <Kind extends keyof Found, Out>(
    kind: Kind,
    request: Promise<Answer<Out>>,
    rowsOf: (data: Out) => Found[Kind] | null,
  ): Promise<boolean | null> => {
    const answer = await latest(request, kind)
    const rows = answer?.success ? rowsOf(answer.data) : null
    if (rows) change({ [kind]: rows })
    if (rows?.length) setStatus('content')
    return answer?.success ?? null
  }

  const findNews = () => find('news', firstNews(text.current), data => data.list)

  const load = async () => {
    text.current = d.search
    change(NOTHING)
    setIncomplete(false)
    setStatus('init')
    const outcomes = await Promise.all([
      find('merchants', findMerchants(d.search, 0, 5), data => data),
      find('goods', firstGoods(d.search), data => data.list),
      findNews(),
    ])
    if (outcomes.includes(null)) return
    setIncomplete(outcomes.includes(false))
    setStatus(now => (now === 'content' || !outcomes.includes(false) ? 'content' : 'error'))
  }
  useMount(load)
  useListen('search', load)
  useListen('merchantNewReLoad', () => status === 'content' && findNews())
  useListen('merchantNewDel', id => change({ news: found.news.filter(post => post.id !== id) }))

  const openAll = (kind: keyof Found) => {
    // A list that was opened before may have searched for something else.
    d.search = text.current
    if (kind === 'merchants') openView('MerchantSearchList')
    else if (kind === 'goods') openView('SearchProduct')
    else openView('MerchantDynamicPage', { search: text.current ?? '' })
  }

  return (
    <Page
      back
      title={
        <View style={styles.field}>
          <SearchBar searchKey="search" autoFocus={false} />
        </View>
      }
      status={status}
      onRetry={load}
    >
      {isIncomplete && (
        <Centred>
          <Link label="部分结果加载失败，点击重新加载" onPress={load} />
        </Centred>
      )}
      <SearchContentPageAllTab found={found} onOpenAll={openAll} onShare={setShared} />
      <GoodsSharePanel goods={shared} onClose={() => setShared(null)} />
    </Page>
  )
}

const styles = StyleSheet.create({ field: { width: '100%', paddingLeft: w1(32) } })
