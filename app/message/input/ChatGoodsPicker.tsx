import { GoodsChooser } from '../../component/goods/GoodsChooser'
import { Page } from '../../component/layout/Page'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'

export interface ChatGoodsPickerParams {
  merchantCode: string
  /** Called for each of the chosen goods. */
  onChosen: (goods: GoodsEvent) => void
}

const { eventFastPage } = service(goodsCalls)

const MOST = 5
const PAGE = 10

/** Chooses goods of an enterprise to send in a chat. */
export default class ChatGoodsPicker extends BaseScreen<ChatGoodsPickerParams, { chosen: GoodsEvent[] }> {
  state = { chosen: [] as GoodsEvent[] }

  private load = async (index: number) => {
    const { success, data } = await eventFastPage({ storeCode: this.params.merchantCode, index, limit: PAGE })
    return success ? (data?.list ?? []) : null
  }

  private send = () => {
    if (!this.state.chosen.length) return toast('请选择一个商品')
    for (const goods of this.state.chosen) this.params.onChosen?.(goods)
    this.exitView()
  }

  renderContentView() {
    const { chosen } = this.state
    return (
      <Page
        title="选择宝贝"
        back={this.getBackView()}
        right={this.getPressView(`发送(${chosen.length})`, this.send)}
        scroll={false}
      >
        <GoodsChooser
          load={this.load}
          chosen={chosen}
          most={MOST}
          onChange={next => this.setState({ chosen: next })}
        />
      </Page>
    )
  }
}
