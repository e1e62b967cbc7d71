import { useState } from 'react'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { useListen } from '../../core/hooks/lifetime'
import { d } from '../../core/state'
import { NewsList } from './NewsList'
import { feedPage } from './newsPages'

const renderEmpty = () => <EmptyView noticeString="搜索完成，但列表空空如也" fontColor={colors.hint} />

/** The posts that match `d.search`. It follows the event `search` of the screen that hosts it. */
export function NewsSearchResults() {
  const [query, setQuery] = useState({ searchValue: d.search })
  useListen('search', () => setQuery({ searchValue: d.search }))
  return (
    <NewsList
      filter={query}
      fetchPage={(page, isFirst) => feedPage(isFirst ? 0 : page, { ...query, tagCodeBig: ROOT_TAG })}
      gap={12}
      top={12}
      footer="quiet"
      silent
      renderEmpty={renderEmpty}
    />
  )
}
