import { Page } from '../../component/layout/Page'
import { cardCalls } from '../../core/calls/cards'
import { goodsCalls } from '../../core/calls/goods'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { pagerOf } from '../list/PagedRows'
import { goodsCategoryQuery, playTypesFor } from './browseQuery'
import { CategorisedList } from './CategorisedList'
import { GoodsGrid } from './GoodsGrid'

const calls = service({ ...cardCalls, ...goodsCalls })

export interface MerchantEventListParams {
  /** The enterprise. */
  code?: string
  /** Where the visit began; handed on to the goods' page. */
  scene?: string
  sceneDT?: string
}

const isStaffOf = async (code: string): Promise<boolean> => {
  if (!d.user) return false
  if (d.user.merchantCode === code) return true
  const { success, data } = await calls.clerk_apply_check_status(code, d.user.id)
  return success && [0, 1, 2].includes(data)
}

/** The goods of one enterprise, by its categories. Embedded in another screen it takes its parameters as props. */
export default class MerchantEventList extends CategorisedList<
  MerchantEventListParams,
  MerchantEventListParams
> {
  private options: MerchantEventListParams = this.props.route ? this.params : this.props
  private code = this.options.code ?? ''
  private isStaff = false
  protected pager = pagerOf(
    pageIndex =>
      calls.eventFastHomePage({
        pageIndex,
        pageLimit: 10,
        merchantCode: this.code,
        storeCode: this.code,
        sortType: 'customize',
        sortOrder: 'asc',
        typeCodes: JSON.stringify(playTypesFor(this.isStaff)),
        categoryCode: this.state.categoryCode,
      }),
    () => this.forceUpdate(),
    0,
  )

  async componentDidMount() {
    if (!this.code) return
    this.isStaff = await isStaffOf(this.code)
    this.loadChips()
    this.pager.refresh()
  }

  private loadChips = () =>
    this.showChips(calls.eventType_eventTypeListget(goodsCategoryQuery(this.code, this.isStaff, 0)))

  private openPicker = () =>
    this.openView('MerchantCardCategorySelectPage', {
      merchantCode: this.code,
      eventTypeParams: goodsCategoryQuery(this.code, this.isStaff, 1),
      bShowAllCategory: true,
      onPressItemFunc: this.changeEventType,
    })

  private openGoods = ({ code: eventCode, product, merchant }: GoodsEvent) => {
    if (!eventCode) return
    const { scene = '', sceneDT = '0' } = this.options
    const credit = this.isStaff && d.user?.code ? { clerk_code: d.user.code } : {}
    const opening = { eventCode, scene, sceneDT, typeCode: product?.typeCode, ...credit }
    if (merchant) touchRouterWechat(merchant.code, 'event', opening)
    else this.openView(judgeIsEstate(product?.typeCode), opening)
  }

  renderContentView() {
    return (
      <Page
        title="商品列表"
        back={this.getBackView()}
        header={this.renderChips('全部商品', this.openPicker)}
        status={this.code ? 'content' : 'empty'}
        emptyText="努力加载完成，但列表空空如也"
        scroll={false}
      >
        <GoodsGrid pager={this.pager} onOpen={this.openGoods} onPull={this.loadChips} />
      </Page>
    )
  }
}
