import { useEffect, useRef } from 'react'
import { EmptyView } from '../../component/states/EmptyView'
import { colors } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { listen } from '../../core/events'
import { d } from '../../core/state'
import { NewsList } from './NewsList'
import { feedPage } from './newsPages'

const fetchPage = (page: number) =>
  feedPage(page === 1 ? 0 : page, { searchValue: d.search, tagCodeBig: ROOT_TAG })

const renderEmpty = () => <EmptyView noticeString="搜索完成，但列表空空如也" fontColor={colors.hint} />

/** The posts that match `d.search`. It follows the event `search` of the screen that hosts it. */
export function NewsSearchResults() {
  const list = useRef<NewsList>(null)
  useEffect(() => listen('search', () => list.current?.reload()), [])
  return (
    <NewsList
      ref={list}
      fetchPage={fetchPage}
      gap={12}
      top={12}
      footer="quiet"
      silent
      renderEmpty={renderEmpty}
    />
  )
}
