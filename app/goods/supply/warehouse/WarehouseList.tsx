import type { ReactElement } from 'react'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { sourceCalls } from '../../../core/calls/sources'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import { type Category, type CategoryCode, UNSORTED } from '../../../core/types/category'
import type { Enterprise } from '../../../core/types/enterprise'
import type { SourceRecord } from '../../../core/types/source'
import { BaseScreen } from '../../../shell/BaseScreen'
import { actingCode } from '../../acting'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { categoryPicker, categoryQuery } from '../sources/sourceCategories'

const { productStorePage, eventType_productTypeListget } = service(sourceCalls)

export interface WarehouseParams {
  merchantData?: Partial<Enterprise> | null
  permissionCode?: string | null
}

export interface WarehouseListSetup {
  /** JSON texts of the query. */
  sourceTypes: string
  statuses: string
  firstIndex: 0 | 1
  hasCategories: boolean
  failureText?: string
}

/** The sources of a warehouse under their category chips. Subclasses draw the page and the rows. */
export abstract class WarehouseList<S = object> extends BaseScreen<WarehouseParams, S> {
  protected abstract setup: WarehouseListSetup
  protected storeCode = actingCode(this.params)
  private typeList: Category[] = []
  private categoryCode: CategoryCode = null
  protected pager = pagerOf(
    pageIndex => this.loadPage(pageIndex || this.setup.firstIndex),
    () => this.onPaging(),
    0,
  )

  protected abstract renderRow(source: SourceRecord): ReactElement

  componentDidMount() {
    this.reload()
    this.listen('merchantUpgrade', () => this.reload())
    this.listen('ProductSourceNew', () => this.reload())
  }

  protected onPaging(): void {
    this.forceUpdate()
  }

  protected reload(): void {
    this.loadCategories()
    this.pager.refresh()
  }

  private get categoryQuery() {
    return categoryQuery(this.storeCode, this.setup.statuses, 0)
  }

  private async loadPage(pageIndex: number) {
    const { storeCode, categoryCode } = this
    const { sourceTypes, statuses, failureText } = this.setup
    if (!storeCode) return null
    const answer = await productStorePage({
      pageIndex,
      pageLimit: 10,
      storeCode,
      sourceTypes,
      statuses,
      categoryCode,
    })
    if (!answer.success) toast(failureText)
    return answer
  }

  private async loadCategories() {
    if (!this.setup.hasCategories || !this.storeCode) return
    const answer = await this.latest(eventType_productTypeListget(this.categoryQuery), 'categories')
    if (!answer) return
    if (!answer.success) return toast(`获取分类失败，${answer.message}`)
    this.typeList = answer.data.typeList
    this.forceUpdate()
  }

  private changeCategory = (categoryCode: CategoryCode) => {
    this.categoryCode = categoryCode
    this.pager.refresh(true)
  }

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      ...categoryPicker(this.categoryQuery),
      onPressItemFunc: this.changeCategory,
    })

  protected renderList(list: { onScroll?: () => void; onPull?: () => void } = {}) {
    const { typeList, categoryCode } = this
    return (
      <>
        {(typeList.length > 0 || categoryCode !== null) && (
          <CategoryChipBar
            solid
            data={[{ code: null, name: '全部商品' }, ...typeList, UNSORTED]}
            categoryCode={categoryCode}
            changeEventType={this.changeCategory}
            onShowAll={this.openPicker}
          />
        )}
        <PagedRows pager={this.pager} renderItem={source => this.renderRow(source)} {...list} />
      </>
    )
  }
}
