import { createRef } from 'react'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { type FileKind, type LibraryFile, libraryCalls } from '../../../core/calls/library'
import { screenSize } from '../../../core/native/screenSize'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { CYList } from '../../../large_list/CYList'
import { BaseScreen } from '../../../shell/BaseScreen'
import { DotMenuButton } from '../../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../../switch/quick/QuickFunctionPopup'
import { FileTile, tileHeight } from './FileTile'
import { fileTarget } from './fileFacts'
import { LibraryHeader } from './LibraryHeader'

const { getFolderAppDir } = service(libraryCalls)

const PAGE_SIZE = 30
/** By the position of their tabs; the first tab shows every kind. */
const KINDS: (FileKind | undefined)[] = [undefined, 'document', 'picture', 'video', 'audio']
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

interface State {
  tab: number
  keyword: string
  /** Counts the searches, so that the same text can be asked again. */
  searches: number
  isMenuShown: boolean
}

/** The file library of an enterprise; without `code`, of the user's own. */
export default class FolderIndex extends BaseScreen<{ code?: string }, State> {
  state: State = { tab: 0, keyword: '', searches: 0, isMenuShown: false }
  private quickFunctions = createRef<QuickFunctionPopupHandle>()

  private loadPage = async (index: number) => {
    const merchantCode = this.params.code || d.user?.merchantCode
    if (!merchantCode) return []
    const { tab, keyword } = this.state
    const answer = await getFolderAppDir({ index, limit: PAGE_SIZE, merchantCode, kind: KINDS[tab], keyword })
    return answer.success ? (answer.data ?? []) : null
  }

  private search = (keyword: string) => this.setState(({ searches }) => ({ keyword, searches: searches + 1 }))

  private openFile = (file: LibraryFile) => {
    const [name, options] = fileTarget(file) ?? []
    if (name) this.openView(name, options)
  }

  private showMenu = () => this.setState({ isMenuShown: true })
  private hideMenu = () => this.setState({ isMenuShown: false })

  private choose = (index: number) => {
    const option = OPTIONS[index]
    if (option?.key === 'list') this.openView('FolderDownload')
    else toast(option?.label)
    this.hideMenu()
  }

  private renderGrid() {
    const { tab, searches } = this.state
    const kind = KINDS[tab]
    const columns = kind ? 3 : 4
    const gap = w1(15)
    const width = (screenSize().width - gap) / columns - gap
    return (
      <CYList<LibraryFile>
        // A new list for every query: a late answer to the former one has nowhere to go.
        key={`${tab}:${searches}`}
        type="waterfallList"
        requestNetworkData={this.loadPage}
        pageLimit={PAGE_SIZE}
        numColumns={columns}
        itemOfferLeft={gap / 2}
        initItemHeight={tileHeight(kind) + w1(20)}
        waterfallItemStyles={{ paddingTop: w1(20) }}
        renderItem={file => (
          <FileTile
            data={file}
            kind={kind}
            width={width}
            onPress={this.openFile}
            onLongPress={this.showMenu}
          />
        )}
        waterfallListRenderEmpty={() => <EmptyView noticeString="努力加载完成，但列表空空如也" />}
      />
    )
  }

  renderContentView() {
    return (
      <>
        <Page
          title="资料库"
          back={this.getBackView()}
          right={<DotMenuButton callBack={() => this.quickFunctions.current?.showQuick()} />}
          header={
            <LibraryHeader
              tab={this.state.tab}
              onTab={tab => this.setState({ tab })}
              onSearch={this.search}
              onMenu={this.showMenu}
            />
          }
          scroll={false}
        >
          {this.renderGrid()}
        </Page>
        <BottomPopup visible={this.state.isMenuShown} onClose={this.hideMenu}>
          <ActionSheet mText={OPTIONS.map(({ label }) => label)} callback={this.choose} />
        </BottomPopup>
        <QuickFunctionPopup ref={this.quickFunctions} routerType="file_library" />
      </>
    )
  }
}
