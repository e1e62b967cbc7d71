import { createRef } from 'react'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchInputBar } from '../../../component/search/SearchInputBar'
import { catalogueCalls } from '../../../core/calls/catalogue'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { SourceRecord } from '../../../core/types/source'
import { BaseScreen } from '../../../shell/BaseScreen'
import { DotMenuButton } from '../../../switch/quick/DotMenuButton'
import { QuickFunctionPopup, type QuickFunctionPopupHandle } from '../../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../../switch/quick/quickFunctionNav'
import { SourceCell, sourceCellHeight } from '../../browse/SourceCell'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { openSource } from '../../sourceCommands'
import { PlazaHeader, type PlazaSort } from './PlazaHeader'

const { productPage, taskTagList } = service({ ...goodsCalls, taskTagList: catalogueCalls.taskTagList })

export interface PlazaParams {
  permissionCode?: string | null
  /** The industry that is chosen at first. */
  tagCode?: string
}

interface State {
  tagCodes: { code: string; name: string }[]
  tagCode: string
  sortType: PlazaSort
  search: string
}

const ALL = { code: 'all', name: '全部' }

/** A branch sees its head store's sources only, the private ones too. */
const headStore = () => (d.user?.merchantType === 'branchStore' && d.user.mainStoreCode) || undefined
const tagParams = () => ({ rootCode: 'productMerchant', mainStoreCode: headStore() })

function AgencyProductItem({
  data,
  permissionCode,
}: { data: SourceRecord } & Pick<PlazaParams, 'permissionCode'>) {
  return <SourceCell data={data} onPress={() => openSource(data, permissionCode)} />
}

/** The sources that brands offer to agents. */
export default class GroupCommanderSourcePlaza extends BaseScreen<PlazaParams, State> {
  state: State = { tagCodes: [], tagCode: this.params.tagCode || ALL.code, sortType: 'time', search: '' }
  private quick = createRef<QuickFunctionPopupHandle>()
  /** That of the first page: typing does not change what later pages ask for. */
  private keyword = ''
  private pager = pagerOf(
    pageIndex => this.loadPage(pageIndex),
    () => this.forceUpdate(),
    0,
  )

  async componentDidMount() {
    this.pager.refresh()
    const answer = await this.latest(taskTagList(tagParams()))
    if (!answer) return
    if (!answer.success) toast('获取分类列表失败！')
    const tagCodes = answer.success
      ? [ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')]
      : []
    this.setState({ tagCodes })
    // A tag that the row does not show must not filter the list.
    const { tagCode } = this.state
    if (tagCode !== ALL.code && !tagCodes.some(({ code }) => code === tagCode)) this.selectTag(ALL.code)
  }

  private loadPage(pageIndex: number) {
    const { tagCode, sortType, search } = this.state
    const storeCode = headStore()
    if (!pageIndex) this.keyword = search
    return productPage({
      pageIndex,
      pageLimit: 10,
      sortType,
      keyword: this.keyword,
      isChannel: 1,
      agentCode: d.user?.merchantCode ?? '',
      ...(tagCode !== ALL.code && { tagCodes: JSON.stringify([tagCode]) }),
      ...(storeCode && { storeCode, hidden: -1 }),
    })
  }

  private reload = () => this.pager.refresh(true)
  private selectTag = (tagCode: string) => this.setState({ tagCode }, this.reload)
  private changeText = (search: string) =>
    this.setState({ search }, !search && this.state.search ? this.reload : undefined)

  private openTags = () =>
    this.openView('MerChantBankTagListSelect', {
      tagParams: tagParams(),
      onPress: (tag?: { code: string }) => {
        if (tag && this.state.tagCodes.some(({ code }) => code === tag.code)) this.selectTag(tag.code)
      },
    })

  renderContentView() {
    const { tagCodes, tagCode, sortType, search } = this.state
    return (
      <>
        <Page
          title="企业货源广场"
          back={this.getBackView()}
          right={<DotMenuButton callBack={() => this.quick.current?.showQuick()} />}
          header={
            <SearchInputBar
              searchKey={search}
              placeholderString="搜索想找货源..."
              autoFocus={false}
              onChangedContent={this.changeText}
              search={text => this.setState({ search: text }, this.reload)}
            />
          }
          scroll={false}
        >
          <PagedRows
            pager={this.pager}
            columns={2}
            sides={w1(12)}
            heightOf={sourceCellHeight}
            header={
              <PlazaHeader
                tags={tagCodes}
                selected={tagCodes.findIndex(({ code }) => code === tagCode)}
                sortType={sortType}
                onTag={index => this.selectTag(tagCodes[index].code)}
                onAllTags={this.openTags}
                onSort={sort => this.setState({ sortType: sort }, this.reload)}
              />
            }
            renderItem={source => (
              <AgencyProductItem data={source} permissionCode={this.params.permissionCode} />
            )}
          />
        </Page>
        <QuickFunctionPopup ref={this.quick} routerType={quickFunctionKeys.SOURCE_SQUARE} />
      </>
    )
  }
}
