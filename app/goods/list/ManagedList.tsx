import { createRef, type ReactElement, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { SearchInputBar } from '../../component/search/SearchInputBar'
import { EmptyView } from '../../component/states/EmptyView'
import { MultiStateView } from '../../component/states/MultiStateView'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { colors } from '../../component/theme'
import { type Category, type CategoryCode, NO_CATEGORY } from '../../core/types/category'
import { CYList, type CYListHandle } from '../../large_list/CYList'
import { DefaultSkeleton } from '../../large_list/DefaultSkeleton'
import { BaseScreen } from '../../shell/BaseScreen'
import type { CategoryPickerParams } from '../category/pickerParams'
import { type RowMenuState, rowMenu } from '../row/RowMenu'
import { EMPTY_LIST } from './PagedRows'
import { type StatusTab, StatusTabRow } from './StatusTabRow'

export const PAGE_SIZE = 20

export interface ListQuery<Tab> {
  tab: Tab
  categoryCode: CategoryCode
  keyword: string | null
}

/** What a row can ask of its list. */
export interface RowHost {
  menu: RowMenuState
  /** Covers the list until the next page has been answered. */
  showLoading: () => void
  reload: () => void
}

interface Props<T, Tab> {
  tabs: readonly Tab[]
  /** False for a delegated enterprise: the counters are those of the user's own. */
  showsCounts: boolean
  /** Hides the row of tabs: only the first is listed. */
  hidesTabs?: boolean
  /** Another tab keeps the chips and the chosen category. */
  keepsCategory?: boolean
  onTab?: (tab: Tab) => void
  placeholder?: string
  /** The name of the first chip. */
  allName?: string
  /** Null when the request has failed. */
  loadPage: (query: ListQuery<Tab>, pageIndex: number) => Promise<T[] | null>
  loadCategories: (tab: Tab) => Promise<Category[] | null>
  pickerParams: (tab: Tab) => CategoryPickerParams
  /** Points. */
  heightOf: (item: T, tab: Tab) => number
  renderRow: (item: T, tab: Tab, host: RowHost) => ReactElement | null
  /** Stands between the search and the tabs. */
  links?: ReactNode
}

interface State {
  tabIndex: number
  categories: Category[]
  categoryCode: CategoryCode
  text: string
  openMenu: string | null
  isBusy: boolean
}

interface Row<T, Tab> {
  record: T
  tab: Tab
  height: number
}

const skeletons = [() => <DefaultSkeleton type="商品管理" />]
const renderEmpty = () => <EmptyView noticeString={EMPTY_LIST} fontColor={colors.muted} />

/** Goods or sources under a search field, status tabs and category chips. The rows always match all three. */
export class ManagedList<T extends { code: string }, Tab extends StatusTab> extends BaseScreen<
  object,
  State,
  Props<T, Tab>
> {
  state: State = { tabIndex: 0, categories: [], categoryCode: null, text: '', openMenu: null, isBusy: false }
  private list = createRef<CYListHandle<Row<T, Tab>>>()
  /** That of the first page: typing does not change what later pages ask for. */
  private keyword: string | null = null

  componentDidMount() {
    this.loadCategories()
  }

  /** Loads the chips and the first page of the tab in view again. */
  reload = (): void => {
    this.loadCategories()
    this.list.current?.initRequestNetworkData()
  }

  private get tab() {
    return this.props.tabs[this.state.tabIndex]
  }

  private async loadCategories() {
    const asked = this.state.categoryCode
    const categories = await this.latest(this.props.loadCategories(this.tab))
    if (!categories) return
    this.setState({ categories })
    const hasVanished = asked && !categories.some(({ code }) => code === asked)
    if (hasVanished && asked === this.state.categoryCode) this.changeEventType(null)
  }

  private loadPage = async (pageIndex: number) => {
    const { tab } = this
    const { categoryCode, text } = this.state
    if (pageIndex === 1) this.keyword = text.trim() || null
    this.setOpenMenu(null)
    const records = await this.props.loadPage({ tab, categoryCode, keyword: this.keyword }, pageIndex)
    return records?.map(record => ({ record, tab, height: this.props.heightOf(record, tab) }))
  }

  private restart = () => {
    this.list.current?.initRequestNetworkData(true)
    this.list.current?.scrollToTop()
  }

  private selectTab = (tabIndex: number) => {
    const { keepsCategory, onTab } = this.props
    this.setState({ tabIndex, categoryCode: keepsCategory ? this.state.categoryCode : null }, () => {
      onTab?.(this.tab)
      if (!keepsCategory) this.loadCategories()
      this.restart()
    })
  }

  private changeEventType = (categoryCode: CategoryCode) => this.setState({ categoryCode }, this.restart)
  private changeText = (text: string) => this.setState({ text }, text ? undefined : this.restart)
  private search = (text: string) => this.setState({ text }, this.restart)
  private showLoading = () => this.setState({ isBusy: true })
  private hideLoading = () => this.state.isBusy && this.setState({ isBusy: false })
  private setOpenMenu = (openMenu: string | null) => {
    if (openMenu !== this.state.openMenu) this.setState({ openMenu })
  }

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      bShowAllCategory: true,
      bShowNoneCategory: true,
      ...this.props.pickerParams(this.tab),
      onPressItemFunc: this.changeEventType,
    })

  private renderRow = ({ item: { record, tab } }: { item: Row<T, Tab> }) =>
    this.props.renderRow(record, tab, {
      menu: rowMenu(record.code, this.state.openMenu, this.setOpenMenu),
      showLoading: this.showLoading,
      reload: this.reload,
    })

  private renderList = () => (
    <CYList<Row<T, Tab>>
      ref={this.list}
      pageLimit={PAGE_SIZE}
      requestNetworkData={this.loadPage}
      callbackRequestNetworkVoid={this.hideLoading}
      renderIndexPath={this.renderRow}
      heightForSection={w1(4)}
      skeletons={skeletons}
      waterfallListRenderEmpty={renderEmpty}
      keyboardShouldPersistTaps="handled"
      isShowOffset
    />
  )

  renderContentView() {
    const {
      tabs,
      showsCounts,
      hidesTabs,
      links,
      placeholder = '请输入商品标题',
      allName = '全部商品',
    } = this.props
    const { tabIndex, categories, categoryCode, text, isBusy } = this.state
    const others = this.tab.hasNoOtherChip ? [] : [{ code: NO_CATEGORY, name: '其他' } as const]
    return (
      <View style={styles.fill}>
        <View style={styles.head}>
          <SearchInputBar
            searchKey={text}
            onChangedContent={this.changeText}
            search={this.search}
            placeholderString={placeholder}
            autoFocus={false}
            isShowButton
          />
          {links}
          {!hidesTabs && (
            <StatusTabRow
              tabs={tabs}
              selected={tabIndex}
              onSelect={this.selectTab}
              showsCounts={showsCounts}
            />
          )}
        </View>
        <CategoryChipBar
          data={[{ code: null, name: allName }, ...categories, ...others]}
          categoryCode={categoryCode}
          changeEventType={this.changeEventType}
          onShowAll={categories.length > 2 ? this.openPicker : undefined}
        />
        <View style={styles.fill}>
          <MultiStateView status={isBusy ? 'loading' : 'content'} renderContentView={this.renderList} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  head: { backgroundColor: colors.surface },
})
