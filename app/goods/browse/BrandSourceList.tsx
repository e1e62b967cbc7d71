import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { goodsCalls } from '../../core/calls/goods'
import { sourceCalls } from '../../core/calls/sources'
import { service } from '../../core/service'
import type { Category, CategoryCode } from '../../core/types/category'
import { BaseScreen } from '../../shell/BaseScreen'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { openSource } from '../sourceCommands'
import { sourceCategoryQuery } from './browseQuery'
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

interface State {
  typeList: Category[]
  categoryCode: CategoryCode
}

/** The sources that a brand offers to agents. */
export default class BrandSourceList extends BaseScreen<BrandSourceListParams, State> {
  state: State = { typeList: [], categoryCode: this.params.categoryCode ?? null }
  private storeCode = this.params.merchantCode ?? ''
  private pager = pagerOf(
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

  private loadChips = async () => {
    if (this.params.categoryName) return
    const answer = await this.latest(eventType_productTypeListget(sourceCategoryQuery(this.storeCode, 0)))
    if (!answer?.success) return
    const { typeList } = answer.data
    this.setState({ typeList })
    const { categoryCode } = this.state
    if (categoryCode && !typeList.some(({ code }) => code === categoryCode)) this.changeEventType(null)
  }

  private changeEventType = (categoryCode: CategoryCode) =>
    this.setState({ categoryCode }, () => this.pager.refresh(true))

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.storeCode,
      productTypeParams: sourceCategoryQuery(this.storeCode, 1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  renderContentView() {
    const { categoryName, permissionCode } = this.params
    const { typeList, categoryCode } = this.state
    return (
      <Page
        title={categoryName || '品牌货源'}
        back={this.getBackView()}
        header={
          typeList.length > 0 && (
            <CategoryChipBar
              solid
              data={[{ code: null, name: '全部货源' }, ...typeList]}
              categoryCode={categoryCode}
              changeEventType={this.changeEventType}
              onShowAll={this.openPicker}
            />
          )
        }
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
