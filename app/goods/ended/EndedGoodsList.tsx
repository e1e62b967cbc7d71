import { Page } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { goodsCalls } from '../../core/calls/goods'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'
import { type ActingParams, actingCode, followEnterprise } from '../acting'
import { shelfCalls } from '../calls'
import { deleteGoods } from '../goodsCommands'
import { PagedRows, pagerOf } from '../list/PagedRows'
import { EndedGoodsItem } from './EndedGoodsItem'
import { sourceTrouble } from './endedFacts'

const { eventStorePage, eventUpdateTimeOutReaded } = service({ ...goodsCalls, ...shelfCalls })

/** The goods of an enterprise whose time has run out, its own and those that it sold as an agent. */
export default class EndedGoodsList extends BaseScreen<ActingParams, { opened: string[] }> {
  state = { opened: [] as string[] }
  private storeCode = actingCode(this.params)
  private merchantData: Enterprise | null = null
  private pager = pagerOf(
    async pageIndex =>
      this.storeCode
        ? eventStorePage({ pageIndex, pageLimit: 10, statuses: '[3]', storeCode: this.storeCode })
        : null,
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
    followEnterprise(this, this.storeCode, record => {
      this.merchantData = record
    })
    this.listen('ActivityEditSuccess', () => this.pager.refresh(true))
  }

  private openGoods(data: GoodsEvent) {
    this.setState(({ opened }) => ({ opened: [...opened, data.code] }))
    eventUpdateTimeOutReaded(data.code, messageReq)
    this.openView('MerchantProduct', { data })
  }

  private republish(goods: GoodsEvent) {
    const trouble = sourceTrouble(goods)
    if (trouble) return toast(`该商品的${trouble}`)
    this.openView('ActivityTypeSelect', {
      onPress: (activityType, go_back_key) =>
        this.openView('ProductActivityNew', {
          go_back_key,
          merchantData: this.merchantData,
          activityType,
          productData: goods.product,
        }),
    })
  }

  private renderRow = (goods: GoodsEvent) => (
    <EndedGoodsItem
      data={goods}
      isRead={goods.isTimeoutReaded !== 0 || this.state.opened.includes(goods.code)}
      onPress={() => this.openGoods(goods)}
      onRepublish={() => this.republish(goods)}
      onDelete={() => deleteGoods(goods, () => this.pager.refresh())}
    />
  )

  renderContentView() {
    return (
      <Page
        {...(this.params.showTitle && { title: '已结束', back: this.getBackView() })}
        header={<UpdateCountBanner count={d.msgCenter_unread_sellEndCount} />}
        scroll={false}
      >
        <PagedRows pager={this.pager} renderItem={this.renderRow} />
      </Page>
    )
  }
}
