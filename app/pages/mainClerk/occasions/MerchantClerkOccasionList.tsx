import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { SearchBar } from '../../../component/search/SearchBar'
import { gated } from '../../../component/states/LoginGate'
import { colors } from '../../../component/theme'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useData } from '../../../core/hooks/useData'
import { openView } from '../../../core/routing/open'
import { d, load } from '../../../core/state'
import type { OccasionListEntry } from '../../../core/types/occasion'
import { PagerList } from '../../../large_list/PagerList'
import type { Loaded } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { allRowsOf, api } from '../api'
import { ClerkOccasionItem } from './ClerkOccasionItem'

const CHANGES = ['MerchantOccasionNew', 'MerchantOccasionReLoad', 'MerchantOccasionDel'] as const

const search = (text: string) => {
  if (!text) return
  d.search = text
  openView('MerchantClerkBrowsingOccasion')
}

/** The occasions that the user has created or joined. */
export default gated(function MerchantClerkOccasionList() {
  /** The portraits of each occasion's first members. */
  const heads = useData('OccasionListUserDataMap')
  useMount(() => load('OccasionListUserDataMap'))

  const { pager, paging } = usePager<OccasionListEntry>(
    async (): Promise<Loaded<OccasionListEntry> | null> => {
      const answer = await api.getJoinOccasionList(d.user?.id ?? '')
      if (answer.success && !answer.data) return { rows: pager.paging.items, last: true }
      return allRowsOf(answer, '获取场合列表失败！')
    },
  )
  useListen(CHANGES, () => pager.refresh())

  return (
    <Page
      title="我的场合"
      back
      scroll={false}
      header={
        <View style={{ backgroundColor: colors.surface }}>
          <SearchBar autoFocus={false} placeholderString="搜索场合" search={search} />
        </View>
      }
    >
      <PagerList
        pager={pager}
        paging={paging}
        emptyText="您的场合收藏空空如也"
        renderItem={data =>
          data.situation ? (
            <ClerkOccasionItem
              occasion={data.situation}
              heads={heads?.[data.situation.id]}
              onPress={() => openView('MerchantClerkOccasionDetail', { data })}
            />
          ) : null
        }
      />
    </Page>
  )
})
