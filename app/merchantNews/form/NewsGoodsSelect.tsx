import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { Page } from '../../component/layout/Page'
import { LoginGate } from '../../component/states/LoginGate'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { deepCopy } from '../../core/utils/json'
import { BaseScreen } from '../../shell/BaseScreen'
import { choiceRefusal, goodsRefusal, MOST_GOODS } from './attachedGoods'

const { eventStorePage } = service({ eventStorePage: goodsCalls.eventStorePage })

export interface NewsGoodsSelectParams {
  permissionCode?: string
  selectEventList?: GoodsEvent[]
  onPressSure?: (chosen: GoodsEvent[]) => void
}

/** Chooses the goods that go with a post. */
export default class NewsGoodsSelect extends BaseScreen<
  NewsGoodsSelectParams,
  { selectEventList: GoodsEvent[] }
> {
  state = { selectEventList: deepCopy(this.params.selectEventList ?? []) }

  private loadPage = async (page: number) => {
    const storeCode = this.params.permissionCode ?? d.user?.merchantCode
    if (!storeCode) return []
    const { success, data } = await eventStorePage({
      pageIndex: page === 1 ? 0 : page,
      pageLimit: 20,
      statuses: '[1]',
      productStatus: '[1]',
      excludedTypeCodes: '["inreward"]',
      storeCode,
    })
    return success ? data.list : null
  }

  private confirm = () => {
    const { selectEventList } = this.state
    const refusal = choiceRefusal(selectEventList)
    if (refusal) return toast(refusal)
    this.params.onPressSure?.(deepCopy(selectEventList))
    this.exitView()
  }

  private renderChooser = () => (
    <Page
      title="选择附带商品"
      back={this.getBackView()}
      right={this.getPressView('确定', this.confirm)}
      scroll={false}
    >
      <GoodsChooser
        load={this.loadPage}
        chosen={this.state.selectEventList}
        onChange={selectEventList => this.setState({ selectEventList })}
        most={MOST_GOODS}
        tooManyText={`最多选择${MOST_GOODS}个商品`}
        refusalOf={goodsRefusal}
      />
    </Page>
  )

  renderContentView() {
    return <LoginGate view={this.renderChooser} />
  }
}
