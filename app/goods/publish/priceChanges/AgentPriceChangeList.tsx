import { Page } from '../../../component/layout/Page'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { d, save } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GoodsEvent } from '../../../core/types/goods'
import { OFF_SHELF, ON_SHELF } from '../../../core/types/source'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { priceRange } from '../../../core/utils/priceNumberUtils'
import { BaseScreen } from '../../../shell/BaseScreen'
import { shelfCalls } from '../../calls'
import { deleteGoods, openGoodsPage } from '../../goodsCommands'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { GoodHeaderView } from '../../row/GoodHeaderView'
import { GoodInfoView } from '../../row/GoodInfoView'
import { GoodsRow, goodsRowHeight } from '../../row/GoodsRow'
import { OptionButtonView } from '../../row/OptionButtonView'
import { rowMenu } from '../../row/RowMenu'
import { PlayTag } from '../../row/RowTag'
import { deadlineText, goodsStateText, shelfWord } from '../../row/rowFacts'
import { editCalls } from '../calls'
import { SkuChangesDialog } from './SkuChangesDialog'
import { type SkuChanges, skuChanges } from './skuChanges'

const api = service({ ...goodsCalls, ...shelfCalls, ...editCalls })

const CHANGED = { priceChanged: 1, stockChanged: 1 } as const
const heightOf = () => goodsRowHeight(0)

interface State {
  isBusy: boolean
  openMenu: string | null
  /** The goods whose changes the dialog shows. */
  shown: { changeItemData: GoodsEvent; skuLogList: SkuChanges[] } | null
}

/** The user's goods whose source has changed its price or stock. Leaving the list marks them as read. */
export default class AgentPriceChangeList extends BaseScreen<object, State> {
  state: State = { isBusy: false, openMenu: null, shown: null }
  private pager = pagerOf(
    async pageIndex =>
      d.user &&
      api.eventStorePage({ pageIndex, pageLimit: 20, statuses: '[1,2]', userId: d.user.id, ...CHANGED }),
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('ActivityEditSuccess', () => this.pager.refresh(true))
  }

  componentWillUnmount() {
    save('updateProductPriceNotRead', false)
    const codes = this.pager.paging.items.map(goods => goods.onshelfCode)
    if (codes.length && d.user) api.setPriceChangedReaded({ onshelfCodes: JSON.stringify(codes) })
  }

  private setOpenMenu = (openMenu: string | null) => this.setState({ openMenu })
  private closeChanges = () => this.setState({ shown: null })

  private async getPriceChangeList(goods: GoodsEvent) {
    const { storeCode, productCode } = goods
    this.setState({ isBusy: true, openMenu: null })
    const answer = await this.latest(api.getSkulogOnshelfList({ storeCode, productCode, ...CHANGED }))
    if (!answer) return
    if (!answer.success) toast(`获取价格变动记录失败 ${answer.message}`)
    this.setState({
      isBusy: false,
      shown: answer.success ? { changeItemData: goods, skuLogList: skuChanges(answer.data) } : null,
    })
  }

  private btnEdit(data: GoodsEvent) {
    this.setState({ shown: null, openMenu: null })
    const isAgent = data.product.storeCode !== data.storeCode
    this.openView('ActivityEdit', { data, editeType: isAgent ? '代理商品' : '自卖商品' })
  }

  private async btnStatus(goods: GoodsEvent) {
    const word = shelfWord(goods.status)
    const status = goods.status === ON_SHELF ? OFF_SHELF : ON_SHELF
    this.setOpenMenu(null)
    const { success } = await api.eventUpdateStatus(goods.code, status)
    toast(word + (success ? '成功' : '失败'))
    if (!success) return
    goods.status = status
    this.forceUpdate()
  }

  private btnDel(goods: GoodsEvent) {
    this.setOpenMenu(null)
    deleteGoods(goods, () => this.pager.refresh(), '是否删除此活动')
  }

  private renderRow = (goods: GoodsEvent) => (
    <GoodsRow
      label={goods.title}
      onPress={() => openGoodsPage(goods)}
      head={<GoodHeaderView product={goods.product} />}
      figure={goods.product.store.name}
      buttons={
        <OptionButtonView pas="main" status="查看变化" optionHandle={() => this.getPriceChangeList(goods)} />
      }
      menu={rowMenu(goods.code, this.state.openMenu, this.setOpenMenu)}
      menuEntries={[
        { label: '编辑', onPress: () => this.btnEdit(goods) },
        { label: `${shelfWord(goods.status)}商品`, onPress: () => this.btnStatus(goods) },
        { label: '删除商品', isDanger: true, onPress: () => this.btnDel(goods) },
      ]}
    >
      <GoodInfoView
        image={goodsCover(goods.fileJson)}
        strStatus={goodsStateText(goods.status)}
        title={goods.title}
        stringPrice={priceRange(goods.minPrice, goods.maxPrice)}
        strEndTime={deadlineText(goods.endTime)}
        tags={<PlayTag text={goods.typeCodeName} />}
      />
    </GoodsRow>
  )

  renderContentView() {
    const { isBusy, shown } = this.state
    return (
      <>
        <Page
          title="代理价格变化商品"
          back={this.getBackView()}
          status={isBusy ? 'loading' : 'content'}
          scroll={false}
        >
          <PagedRows pager={this.pager} heightOf={heightOf} renderItem={this.renderRow} />
        </Page>
        <SkuChangesDialog
          changes={shown?.skuLogList ?? null}
          onClose={this.closeChanges}
          onEdit={() => shown && this.btnEdit(shown.changeItemData)}
        />
      </>
    )
  }
}
