import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { BackKey } from '../../component/dialogs/BackKey'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Favourite, FavouriteType } from '../../core/calls/favourites'
import { ask } from '../../core/dialog'
import { collectApi } from '../../core/favourites'
import { useChange } from '../../core/hooks/lifetime'
import { pressWindow } from '../../core/pressGuard'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { isLastPage, type Loaded, NoPage } from '../../large_list/paging'
import { useQueryPager } from '../../large_list/useQueryPager'
import { FAVORITE_ROW, FavoriteItemFrame, type RowOperation } from './FavoriteItemFrame'
import { FavoriteSharePanel } from './FavoriteSharePanel'
import { openingOf, overDueByInfoStatus } from './favoriteUtils'
import { NO_ROWS } from './MerchantList'

export type FavoriteTab = 'all' | FavouriteType

export interface FavoriteQuery {
  tab: FavoriteTab
  keyword?: string
}

const PAGE = 15
const FOOTER = { ...RULED_FOOTER, end: '———— 已经到底了 ————' }
const heightOf = () => FAVORITE_ROW

const toggledIn = (codes: string[], code: string) =>
  codes.includes(code) ? codes.filter(one => one !== code) : [...codes, code]

/**
 * The rows that follow those with the given codes, which it adds to them. A deletion shifts the platform's pages, so the
 * next one follows from the number of rows that are shown.
 */
const loadRows = async (
  { tab, keyword = '' }: FavoriteQuery,
  codes: Set<string>,
): Promise<Loaded<Favourite> | null> => {
  const query = { type: tab === 'all' ? undefined : tab, keyword, pageLimit: PAGE }
  for (let pageIndex = Math.floor(codes.size / PAGE) + 1; ; pageIndex++) {
    // The list tells of a failure itself.
    const answer = await collectApi.getMyCollectList({ ...query, pageIndex }, null, () => {})
    if (!answer.success) throw new NoPage(answer.message)
    const rows = answer.data.list.filter(({ code }) => !codes.has(code))
    const last = isLastPage({ ...answer.data, index: pageIndex })
    for (const { code } of rows) codes.add(code)
    if (rows.length || last) return { rows, last }
  }
}

/** The user's favourites, to open, share and delete, one by one or in a batch. Another `query` starts over. */
export function FavoriteList({ query }: { query: FavoriteQuery }) {
  /** The code of the row whose overlay is open. */
  const [masked, setMasked] = useState<string | null>(null)
  /** The codes of the selected rows; null outside batch mode. */
  const [selection, setSelection] = useState<string[] | null>(null)
  /** Rows that are hidden while the platform deletes them. */
  const [deleting, setDeleting] = useState<string[] | null>(null)
  const [shared, setShared] = useState<Favourite | null>(null)
  const deletion = useRef<Promise<void>>(undefined)
  /** The row that was tapped last, which takes no second tap for a moment. All others do. */
  const opened = useRef<{ code: string; isFree: () => boolean }>(undefined)

  /** The codes of the loaded rows. */
  const codes = useRef(new Set<string>())

  const { pager, paging } = useQueryPager(query, async (wanted, page): Promise<Loaded<Favourite> | null> => {
    if (page === 1) codes.current = new Set()
    const loaded = codes.current
    await deletion.current
    return loadRows(wanted, loaded)
  })
  useChange(query, () => {
    setMasked(null)
    setSelection(null)
  })

  const remove = async (gone: string[]) => {
    setDeleting(gone)
    setMasked(null)
    const { success } = await collectApi.delMyCollect({ codes: JSON.stringify(gone) })
    if (success) {
      for (const code of gone) codes.current.delete(code)
      pager.setItems(pager.paging.items.filter(({ code }) => !gone.includes(code)))
    }
    setDeleting(null)
    if (!pager.paging.items.length) pager.refresh(true)
  }

  const askToDelete = (gone: string[]) => {
    const confirm = () => {
      deletion.current = remove(gone)
    }
    const hasFollow = paging.items.some(({ code, typeName }) => typeName === 'company' && gone.includes(code))
    ask({
      title: '删除收藏',
      description: '谨慎删除，删除后无法恢复',
      subDescription: hasFollow ? '删除企业收藏，会同时取消关注' : undefined,
      buttons: [{ label: '取消' }, { label: '确定', onPress: confirm }],
    })
  }

  const deleteSelected = () => {
    askToDelete(paging.items.map(({ code }) => code).filter(code => selection?.includes(code)))
    setSelection(null)
  }

  const operate = (record: Favourite, operation: RowOperation) => {
    const { code } = record
    const isValid = overDueByInfoStatus(record)
    switch (operation) {
      case 'detail':
        if (opened.current?.code !== code) opened.current = { code, isFree: pressWindow(1000) }
        if (!opened.current.isFree()) return
        // Beside the open actions of a row, a tap does no more than to close them.
        if (masked) return setMasked(null)
        return isValid ? touchRouterWechat(...openingOf(record)) : askToDelete([code])
      case 'mask':
        return isValid && !selection && setMasked(code)
      case 'closeMask':
        return setMasked(null)
      case 'share':
        return setShared(record)
      case 'delete':
        return askToDelete([code])
      case 'batchManage':
        setMasked(null)
        return setSelection([])
      case 'select':
        return setSelection(now => toggledIn(now ?? [], code))
    }
  }

  const renderRow = (record: Favourite) => (
    <FavoriteItemFrame
      record={record}
      isMasked={masked === record.code}
      isBatch={Boolean(selection)}
      isSelected={Boolean(selection?.includes(record.code))}
      onOperation={operate}
    />
  )

  const items = deleting ? paging.items.filter(({ code }) => !deleting.includes(code)) : paging.items
  const renderList = () => (
    <PagerList
      pager={pager}
      paging={{ ...paging, items }}
      roomAbove={16}
      heightOf={heightOf}
      renderItem={renderRow}
      emptyText={NO_ROWS}
      footerTexts={FOOTER}
    />
  )

  return (
    <View style={styles.fill}>
      {masked && <BackKey onPress={() => setMasked(null)} />}
      <MultiStateView status={deleting ? 'loading' : 'content'} renderContentView={renderList} />
      {selection && (
        <View style={styles.batchBar}>
          <Press readsForm onPress={deleteSelected} style={styles.batchButton}>
            <AppText style={styles.delete}>删除</AppText>
          </Press>
          <Press onPress={() => setSelection(null)} style={styles.batchButton}>
            <AppText style={type.label}>取消</AppText>
          </Press>
        </View>
      )}
      {shared && <FavoriteSharePanel favourite={shared} onClose={() => setShared(null)} />}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  batchBar: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  batchButton: { flex: 1, height: w1(52), alignItems: 'center', justifyContent: 'center' },
  delete: { ...type.label, color: colors.danger },
})
