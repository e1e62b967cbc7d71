import { Page } from '../../component/layout/Page'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import type { CategoryCode } from '../../core/types/category'
import type { GoodsEvent, PlayType } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'
import { pagerOf } from '../list/PagedRows'
import {
  playTypesFor,
  type SortChoice,
  type Sorting,
  selectSort,
  sortQuery,
  UNSORTED_GOODS,
} from './browseQuery'
import { GoodsGrid } from './GoodsGrid'
import { PlayTypeDropdown, SortBar } from './SortBar'

const { eventFastHomePage } = service(goodsCalls)

export interface CategoryPageParams {
  merchantCode?: string
  categoryCode?: CategoryCode
  categoryName?: string
  isStaff?: boolean
}

/** An enterprise's goods of one category. */
export default class EventCategoryPage extends BaseScreen<CategoryPageParams, Sorting> {
  state = UNSORTED_GOODS
  /** The sorting of the rows that are shown: opening the dropdown changes the bar, but not what later pages ask for. */
  private loaded = UNSORTED_GOODS
  private pager = pagerOf(
    pageIndex => {
      const { merchantCode: storeCode, categoryCode, isStaff } = this.params
      if (!pageIndex) this.loaded = this.state
      return eventFastHomePage({
        pageIndex,
        pageLimit: 10,
        storeCode,
        categoryCode,
        ...sortQuery(this.loaded, isStaff),
      })
    },
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private reload = () => this.pager.refresh(true)

  private selectSort = (choice: SortChoice) => {
    const { sorting, reloads } = selectSort(this.state, choice)
    this.setState(sorting, reloads ? this.reload : undefined)
  }

  private choosePlayType = (playType: PlayType) =>
    this.setState({ playType, isDropdownOpen: false }, this.reload)

  private openGoods = ({ code }: GoodsEvent) => {
    if (code) this.openView('MerchantProduct', { eventCode: code })
  }

  renderContentView() {
    const { categoryName, isStaff } = this.params
    return (
      <Page
        title={categoryName || '全部商品'}
        back={this.getBackView()}
        header={<SortBar sorting={this.state} onSelect={this.selectSort} />}
        scroll={false}
      >
        <GoodsGrid pager={this.pager} onOpen={this.openGoods} />
        {this.state.isDropdownOpen && (
          <PlayTypeDropdown
            playTypes={playTypesFor(isStaff)}
            onChoose={this.choosePlayType}
            onClose={() => this.setState({ isDropdownOpen: false })}
          />
        )}
      </Page>
    )
  }
}
