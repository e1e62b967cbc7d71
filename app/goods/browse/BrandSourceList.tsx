import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { service } from '../../core/service'
import type { CategoryCode } from '../../core/types/category'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { openSource } from '../sourceCommands'
import { sourceCategoryQuery } from './browseQuery'
import { CategorisedList, type CategorisedState } from './CategorisedList'
import { SourceCell, sourceCellHeight } from './SourceCell'

const { productPage, eventType_productTypeListget } = service({ ...goodsCalls, ...sourceCalls })

export interface BrandSourceListParams {
  merchantCode?: string
  /** The delegated enterprise for which the sources are looked at. */
  permissionCode?: string | null
  /** With a name the category is fixed, and there are no chips. */
  categoryName?: string
  categoryCode?: CategoryCode
}

/** The sources that a brand offers to agents. */
export default class BrandSourceList extends CategorisedList<BrandSourceListParams> {
  state: CategorisedState = { typeList: [], categoryCode: this.params.categoryCode ?? null }
  private storeCode = this.params.merchantCode ?? ''
  protected pager = pagerOf(
    pageIndex =>
      productPage({
        pageIndex,
        pageLimit: 10,
        storeCode: this.storeCode,
        isChannel: 1,
        statuses: '[1]',
        categoryCode: this.state.categoryCode,
      }),
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.loadChips()
    this.pager.refresh()
  }

  private loadChips = () => {
    if (!this.params.categoryName)
      this.showChips(eventType_productTypeListget(sourceCategoryQuery(this.storeCode, 0)))
  }

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.storeCode,
      productTypeParams: sourceCategoryQuery(this.storeCode, 1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  renderContentView() {
    const { categoryName, permissionCode } = this.params
    return (
      <Page
        title={categoryName || '品牌货源'}
        back={this.getBackView()}
        header={this.renderChips('全部货源', this.openPicker)}
        scroll={false}
      >
        <PagedRows
          pager={this.pager}
          columns={2}
          sides={w1(12)}
          heightOf={sourceCellHeight}
          renderItem={source => (
            <SourceCell data={source} onPress={() => openSource(source, permissionCode)} />
          )}
          onPull={this.loadChips}
        />
      </Page>
    )
  }
}
