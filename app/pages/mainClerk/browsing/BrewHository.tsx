import type { ComponentType } from 'react'
import { Page } from '../../../component/layout/Page'
import { EmptyView } from '../../../component/states/EmptyView'
import { gated } from '../../../component/states/LoginGate'
import { TopTabs } from '../../../component/tabs/TopTabs'
import { useListen } from '../../../core/hooks/lifetime'
import { d } from '../../../core/state'
import type { LoadPage } from '../../../large_list/Pager'
import { loadedOf, loadedRows, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { api, PAGE_SIZE } from '../api'
import { BrowsingRecordItem, VisitorItem } from './BrowsingRecordItem'

const newestFirst = (index: number) =>
  ({ index, limit: PAGE_SIZE, orderBy: 'desc', orderValue: 'time' }) as const

const loadBrowsed = async (index: number) =>
  loadedRows(await api.getClerkCommunityList(newestFirst(index)), PAGE_SIZE)

const loadVisitors = async (index: number) =>
  loadedOf(
    await api.getClerkCustomerList({
      ...newestFirst(index),
      merchantCode: d.user?.merchantCode ?? '',
      userId: d.user?.id,
    }),
  )

const CHANGES = [
  'MerchantClerkEdit',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'cardCollectionSuccess',
] as const

interface ListProps<T> {
  load: LoadPage<T>
  Item: ComponentType<{ data: T }>
  emptyText: string
}

function BrowsingRecordList<T>({ load, Item, emptyText }: ListProps<T>) {
  const { pager, paging } = usePager(load)
  useListen(CHANGES, () => pager.reload())
  return (
    <PagerList
      pager={pager}
      paging={paging}
      renderItem={row => <Item data={row} />}
      renderEmpty={() => <EmptyView picture="card" noticeString={emptyText} />}
    />
  )
}

const TABS = ['浏览', '访客'].map(name => ({ key: name, name }))

const renderPage = (kind: string) =>
  kind === '浏览' ? (
    <BrowsingRecordList load={loadBrowsed} Item={BrowsingRecordItem} emptyText="您还未浏览过任何名片" />
  ) : (
    <BrowsingRecordList load={loadVisitors} Item={VisitorItem} emptyText="还没有人浏览过您的名片" />
  )

/** The cards that the user has looked at, and who has looked at his. */
export default gated(function BrewHository() {
  return (
    <Page title="浏览记录" back scroll={false}>
      {d.user?.merchantCode ? <TopTabs tabs={TABS} renderPage={renderPage} /> : renderPage('浏览')}
    </Page>
  )
})
