/*
 * Shows the file library: tabs and a search above a paged grid, with a menu of options below. The
 * screen holds the tab, the keyword and a search counter in one query, and the list is keyed by
 * tab and counter, so a change of either starts it afresh from the first page. A press opens the
 * file, while a long press on a tile or the header button opens the menu.
 */
import { useCallback, useRef, useState } from 'react'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { type FileKind, type LibraryFile, libraryCalls } from '../../../core/calls/library'
import { screenSize } from '../../../core/native/screenSize'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { CYList } from '../../../large_list/CYList'
import { DotMenuButton } from '../../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../../switch/quick/QuickFunctionPopup'
import { FileTile, tileHeight } from './FileTile'
import { LibraryHeader } from './LibraryHeader'
import { openFile } from './openFile'

const { getFolderAppDir } = service(libraryCalls)

const PAGE_SIZE = 30
/** The kind of file on each tab; the first tab shows every kind. */
const KINDS: (FileKind | undefined)[] = [undefined, 'document', 'picture', 'video', 'audio']
/**
 * The menu reports the index of the chosen row, which `choose` looks up here, so labels and keys
 * share one order.
 */
const OPTIONS = [
  { key: 'add', label: '新建' },
  { key: 'up', label: '上传' },
  { key: 'list', label: '传输列表' },
  { key: 'spread', label: '发送' },
  { key: 'move', label: '移动' },
  { key: 'client', label: '权限' },
  { key: 'delete', label: '删除' },
  { key: 'more', label: '更多' },
]

interface Query {
  tab: number
  keyword: string
  /** Counts the searches, so that the same text can be asked again. */
  searches: number
}

interface FileListProps extends Query {
  merchantCode?: string
  onLongPress: () => void
}

/** The files of one kind, as large tiles where the kind is known. */
function FileList({ tab, keyword, merchantCode, onLongPress }: FileListProps) {
  const kind = KINDS[tab]
  const columns = kind ? 3 : 4
  const gap = w1(15)
  // Each column takes a tile and one gap, and half a gap remains at either edge. With a screen of
  // 375 and a gap of 15, three columns give 360 / 3 - 15 = 105, and 3 * 120 + 15 fills the 375
  // again.
  const width = (screenSize().width - gap) / columns - gap

  // The id of the first file on page one, by which a repeated page is known. A new query mounts a
  // new list, so the id never outlives its query.
  const firstId = useRef<LibraryFile['id']>(undefined)
  // Without a merchant code the list ends empty and no request is made. A failure returns null,
  // not an empty last page, and leaves `firstId` alone. The `isFirst` test matters on a reload:
  // page one would otherwise match its own remembered id and come back empty.
  const loadPage = useCallback(
    async (index: number, isFirst: boolean) => {
      if (!merchantCode) return { rows: [], last: true }
      const answer = await getFolderAppDir({ index, limit: PAGE_SIZE, merchantCode, kind, keyword })
      const rows = answer.data ?? []
      if (!answer.success) return null
      // A platform that knows no pages answers the same files again.
      if (!isFirst && rows[0]?.id === firstId.current) return { rows: [], last: true }
      if (isFirst) firstId.current = rows[0]?.id
      // The platform may answer smaller pages than it is asked for.
      return { rows, last: !rows.length }
    },
    [merchantCode, kind, keyword],
  )

  return (
    <CYList<LibraryFile>
      type="waterfallList"
      loadPage={loadPage}
      numColumns={columns}
      itemOfferLeft={gap / 2}
      initItemHeight={tileHeight(kind) + w1(20)}
      waterfallItemStyles={{ paddingTop: w1(20) }}
      renderItem={file => (
        <FileTile data={file} kind={kind} width={width} onPress={openFile} onLongPress={onLongPress} />
      )}
      waterfallListRenderEmpty={() => <EmptyView noticeString="努力加载完成，但列表空空如也" />}
    />
  )
}

/** The file library of an enterprise; without `code`, of the user's own. */
export default function FolderIndex({ code }: { code?: string }) {
  // A change of tab keeps the keyword, so the search carries over to the other kind. Searching the
  // same text twice moves the key from "0:1" to "0:2", which loads again.
  const [query, setQuery] = useState<Query>({ tab: 0, keyword: '', searches: 0 })
  const [isMenuShown, setIsMenuShown] = useState(false)
  const quickFunctions = useRef<QuickFunctionPopupHandle>(null)
  const showMenu = () => setIsMenuShown(true)
  const hideMenu = () => setIsMenuShown(false)

  // Only the transfer list leads anywhere; the other options answer with a toast. An index outside
  // the list just closes the menu.
  const choose = (index: number) => {
    const option = OPTIONS[index]
    if (option?.key === 'list') openView('FolderDownload')
    else if (option) toast(`${option.label}功能暂未开放`)
    hideMenu()
  }

  return (
    <>
      <Page
        title="资料库"
        back
        right={<DotMenuButton callBack={() => quickFunctions.current?.showQuick()} />}
        header={
          <LibraryHeader
            tab={query.tab}
            onTab={tab => setQuery(now => ({ ...now, tab }))}
            onSearch={keyword => setQuery(now => ({ ...now, keyword, searches: now.searches + 1 }))}
            onMenu={showMenu}
          />
        }
        scroll={false}
      >
        <FileList
          // Another query mounts a new list, so that a late answer to the last one is dropped.
          key={`${query.tab}:${query.searches}`}
          {...query}
          merchantCode={code || d.user?.merchantCode}
          onLongPress={showMenu}
        />
      </Page>
      <BottomPopup visible={isMenuShown} onClose={hideMenu}>
        <ActionSheet mText={OPTIONS.map(({ label }) => label)} callback={choose} />
      </BottomPopup>
      <QuickFunctionPopup ref={quickFunctions} routerType="file_library" />
    </>
  )
}
