import { useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { EmptyView } from '../../../component/states/EmptyView'
import { useListen } from '../../../core/hooks/lifetime'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { usePager } from '../../../large_list/usePager'
import { allRowsOf, api } from '../api'
import type { CollectedCard } from '../calls'
import { navClerkDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { LetterList } from '../parts/LetterList'
import { MemberMenu } from '../parts/MemberMenu'

const nameOf = ({ clerk }: CollectedCard) => clerk?.name

const openCollected = ({ clerk, merchant }: CollectedCard) => {
  if (!clerk) return
  const { id, merchantCode, userId, styleType } = clerk
  if (userId === d.user?.id)
    navClerkDetail(clerk, merchant?.bgUrls?.length ? { merchantBgUrls: merchant.bgUrls } : {})
  else navClerkDetail({ merchantCode }, { id, styleType, allowUnfollow: true, isMind: false })
}

/** Whoever belongs to no enterprise has no card tab, which leads there too. */
const occasions = <BarButton onPress={() => openView('MerchantClerkOccasionList')}>我的场合</BarButton>

/** The collected cards by the first letters of their holders. */
export default function MerchantClerkFavorite() {
  const { pager, paging } = usePager<CollectedCard>(async () => allRowsOf(await api.clerk_favorite_list()))
  const [menuOf, setMenuOf] = useState<CollectedCard | null>(null)
  const load = () => pager.refresh()
  useListen('cardCollectionSuccess', load)

  const renderItem = (record: CollectedCard) =>
    record.clerk && (
      <CardRow card={record.clerk} onPress={() => openCollected(record)} onMore={() => setMenuOf(record)} />
    )

  return (
    <Page title="名片收藏" back right={occasions} scroll={false}>
      {paging.items.length ? (
        <LetterList items={paging.items} nameOf={nameOf} renderItem={renderItem} onRefresh={load} />
      ) : (
        <EmptyArea
          paging={paging}
          onRetry={load}
          renderEmpty={() => <EmptyView picture="card" noticeString="您的名片收藏空空如也" callBack={load} />}
        />
      )}
      <MemberMenu
        card={menuOf?.clerk ?? null}
        onOpenCard={() => menuOf && openCollected(menuOf)}
        onClose={() => setMenuOf(null)}
      />
    </Page>
  )
}
