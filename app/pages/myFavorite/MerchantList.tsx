import { type ReactElement, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import type { EventName } from '../../core/events'
import { useChange, useListen, useMount } from '../../core/hooks/lifetime'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { load, save } from '../../core/state'
import type { MerchantListRecord } from '../../core/types/directory'
import type { ListHandle } from '../../large_list/listProps'
import type { LoadPage } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { useQueryPager } from '../../large_list/useQueryPager'
import { MerchantRankItem } from './MerchantRankItem'
import type { RankScope } from './rankTexts'

type KeptKey = 'merchantBankList' | 'merchantRecommendList' | `merchantTagBankList${string}`

interface Props<Query> {
  /** Another object starts the list over, so keep it in the state. */
  query: Query
  pagesOf: (query: Query) => LoadPage<MerchantListRecord>
  /** The first page is cached under this key, and shows at the next visit until the answer comes. */
  keptAs?: KeptKey
  /** The rows show their positions. */
  ranked?: boolean
  rankType?: RankScope
  header?: ReactElement
  /** Above the rows, if there are any. */
  notice?: ReactElement | false
  /** After the third row, and as large as a row. */
  banner?: ReactElement | false
  emptyText?: string
  /**
   * The list loads again when the user comes back to it after a change. One that has gone on in a wider region would
   * begin there, with other enterprises.
   */
  reloadsOnReturn?: boolean
  /** After this event the rows load again, and stay until the new ones are there. */
  followOn?: EventName
  /** Loads what the screen shows beside the list, when the user pulls it down or tries again. */
  onRefresh?: () => void
  onOpen?: (merchant: MerchantListRecord) => void
}

export const NO_ROWS = '努力加载完成，但列表空空如也'
const BANNER = 'banner'
const ROW = w1(112)
const heightOf = () => ROW

/** Opens an enterprise's home: in its own mini program where it has one. */
export const openHome = ({ code, userId }: MerchantListRecord): void =>
  void touchRouterWechat(code, 'home', { userId, code })

/** The first page that is cached under the key, read again with each query. */
const useKeptPage = (key: KeptKey | undefined, query: unknown): MerchantListRecord[] => {
  const [kept, setKept] = useState<{ key: KeptKey; rows: MerchantListRecord[] }>()
  const read = () => {
    if (key) load(key).then(rows => setKept({ key, rows: Array.isArray(rows) ? rows : [] }))
  }
  useMount(read)
  useChange(query, read)
  return kept && kept.key === key ? kept.rows : []
}

/** Enterprises page by page. The newest query wins, and a failed page is asked for again. */
export function MerchantList<Query>({
  query,
  pagesOf,
  keptAs,
  ranked = false,
  rankType,
  header,
  notice,
  banner,
  emptyText = NO_ROWS,
  reloadsOnReturn = false,
  followOn,
  onRefresh,
  onOpen = openHome,
}: Props<Query>) {
  /** The pages of the present query. They remember where they have got to, so each query gets them once. */
  const listing = useRef<{ query: Query; loadPage: LoadPage<MerchantListRecord> }>(null)
  const loadPage = (wanted: Query, page: number, _isFirst: boolean, isAsked: boolean) => {
    if (listing.current?.query !== wanted) listing.current = { query: wanted, loadPage: pagesOf(wanted) }
    return listing.current.loadPage(page, page === 1, isAsked)
  }
  const { paging, pager } = useQueryPager(query, loadPage, undefined, { reloadsOnReturn })
  useListen(followOn, () => pager.follow())
  const list = useRef<ListHandle>(null)
  // A header holds the chips of the query, which have to stay under the finger.
  useChange(query, () => !header && list.current?.scrollToOffset({ offset: 0, animated: false }))
  const kept = useKeptPage(keptAs, query)
  useChange(paging.items, () => {
    if (keptAs && paging.page === 2) save(keptAs, [...paging.items])
  })

  const refresh = () => {
    onRefresh?.()
    return pager.refresh()
  }

  /** The first query of the cached page. Under a later one that cannot be loaded, its rows would be untrue. */
  const [opened, setOpened] = useState({ keptAs, query })
  if (opened.keptAs !== keptAs) setOpened({ keptAs, query })
  const isUntrue = paging.failed && query !== opened.query
  const rows = paging.answered || isUntrue ? paging.items : kept
  const hasBanner = Boolean(banner) && paging.answered
  // The same at every render: after other rows the list asks at once for a page that has failed.
  const items = useMemo<readonly (MerchantListRecord | typeof BANNER)[]>(
    () => (hasBanner ? [...rows.slice(0, 3), BANNER, ...rows.slice(3)] : rows),
    [hasBanner, rows],
  )
  return (
    <PagerList
      ref={list}
      pager={pager}
      paging={{ ...paging, items, ended: paging.ended || (paging.answered && !rows.length) }}
      heightOf={heightOf}
      onRefresh={refresh}
      extraData={rankType}
      emptyText={emptyText}
      header={
        <View style={styles.header}>
          {header}
          {paging.items.length > 0 && notice}
        </View>
      }
      renderItem={(item, index) => (
        <View style={styles.row}>
          {item === BANNER ? (
            banner
          ) : (
            <MerchantRankItem
              data={item}
              rankIndex={ranked ? index + 1 : 0}
              rankType={rankType}
              onPress={onOpen}
            />
          )}
        </View>
      )}
    />
  )
}

const styles = StyleSheet.create({
  header: { paddingBottom: w1(12) },
  row: { height: ROW, alignItems: 'center' },
})
