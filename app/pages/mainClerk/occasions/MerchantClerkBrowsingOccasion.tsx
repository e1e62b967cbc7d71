import { BackButton } from '../../../component/bars/BackButton'
import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import type { Answer } from '../../../core/call'
import { useListen } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { Occasion } from '../../../core/types/occasion'
import { PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { allRowsOf, api, NO_DATA } from '../api'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { ClerkOccasionItem } from './ClerkOccasionItem'

const loadHits = async () =>
  allRowsOf((await api.searchHolder(d.search ?? '', 'situation')) as Answer<Occasion[] | null>, NO_DATA)

const CHANGES = ['search', 'MerchantOccasionReLoad', 'MerchantOccasionDel'] as const

/** The occasions whose names hold the text that all searches of the client share. */
export default function MerchantClerkBrowsingOccasion() {
  const { pager, paging } = usePager<Occasion>(loadHits)
  useListen(CHANGES, () => pager.refresh())
  return (
    <Page
      scroll={false}
      header={
        <SearchTitleBar back={<BackButton />}>
          <SearchBar searchKey="search" autoFocus={false} placeholderString="搜索场合" />
        </SearchTitleBar>
      }
    >
      <PagerList
        pager={pager}
        paging={paging}
        emptyText="无相关企业"
        renderItem={data => (
          <ClerkOccasionItem
            occasion={data}
            onPress={() => openView('MerchantClerkOccasionDetail', { data })}
          />
        )}
      />
    </Page>
  )
}
