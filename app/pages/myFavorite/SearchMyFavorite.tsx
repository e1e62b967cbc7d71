import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { SearchHeader } from '../../component/search/SearchHeader'
import { gated } from '../../component/states/LoginGate'
import { FavoriteList, type FavoriteQuery } from './FavoriteList'
import { FavoriteSearchHistory } from './FavoriteSearchHistory'

/** Finds favourites of every kind by a word. */
export default gated(function SearchMyFavorite() {
  const [text, setText] = useState('')
  /** Null while the history shows. */
  const [query, setQuery] = useState<FavoriteQuery | null>(null)

  const change = (typed: string) => {
    setText(typed)
    if (!typed) setQuery(null)
  }

  const search = (word: string) => {
    if (!word) return
    setText(word)
    setQuery({ tab: 'all', keyword: word })
  }

  return (
    <Page
      scroll={false}
      header={
        <SearchHeader inputText={text} onChangedContent={change} search={search} clear={() => change('')} />
      }
    >
      {query ? <FavoriteList query={query} /> : <FavoriteSearchHistory onSelect={search} />}
    </Page>
  )
})
