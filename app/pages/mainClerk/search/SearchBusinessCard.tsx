import { useState } from 'react'
import { View } from 'react-native'
import { BackButton } from '../../../component/bars/BackButton'
import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import { EmptyView } from '../../../component/states/EmptyView'
import type { Answer } from '../../../core/call'
import { useListen } from '../../../core/hooks/lifetime'
import { d } from '../../../core/state'
import { loadedRows, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { api, NO_DATA, PAGE_SIZE } from '../api'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { ClerkSearchItem, type FoundCard } from './ClerkSearchItem'

const renderNothing = () => <View />
const renderNoneFound = () => <EmptyView picture="card" noticeString="没有搜索到相关信息" />

/** Searches the collected cards for the text that all searches of the client share. */
export default function SearchBusinessCard() {
  /** The text that the present rows answer. */
  const [asked, setAsked] = useState('')
  const { pager, paging } = usePager<FoundCard>(async page => {
    const text = d.search ?? ''
    const answer = await (page === 1
      ? api.searchHolder(text, 'clerk')
      : api.clerk_mine_list((page - 1) * PAGE_SIZE, PAGE_SIZE, text))
    setAsked(text)
    return loadedRows(answer as Answer<FoundCard[] | null>, PAGE_SIZE, NO_DATA)
  })
  useListen('search', () => pager.refresh())
  return (
    <Page
      scroll={false}
      header={
        <SearchTitleBar back={<BackButton />}>
          <SearchBar searchKey="search" />
        </SearchTitleBar>
      }
    >
      <PagerList
        pager={pager}
        paging={paging}
        skeleton={renderNothing}
        renderEmpty={asked ? renderNoneFound : renderNothing}
        renderItem={item => <ClerkSearchItem item={item} />}
      />
    </Page>
  )
}
