import type { ExpressTrace } from '../../core/calls/orders'
import { orders } from '../../core/orders'
import type { BatchOrder } from '../../core/types/order'
import { firstLine, trackingNumberOf } from '../../core/utils/orderLines'
import { BaseScreen } from '../../shell/BaseScreen'
import type { OrderCommand } from '../commands/orderCommands'
import { runCommand } from '../commands/runCommand'
import { memberOrderApi } from '../services/memberOrderApi'

export interface OrderDetailState {
  status: 'loading' | 'content'
  order: BatchOrder | null
  trace: ExpressTrace | null
  showsCode: boolean
}

/** What the details of buyer and seller share: they load an order and its trace, and follow its changes. */
export class OrderDetailScreen<P extends { orderCode: string }> extends BaseScreen<P, OrderDetailState> {
  state: OrderDetailState = { status: 'loading', order: null, trace: null, showsCode: false }

  componentDidMount() {
    this.listen('taskMerchantManage', this.load)
    this.load()
  }

  /** Called with each order that arrives. */
  protected onLoaded(_order: BatchOrder): void {}

  private load = async () => {
    const answer = await this.latest(
      memberOrderApi.getUserOrderDetail({ orderCodes: this.params.orderCode ?? '' }),
    )
    if (!answer) return
    const order: BatchOrder | null = answer.data ?? this.state.order
    this.setState({ order, status: 'content' })
    if (!order) return
    this.onLoaded(order)
    const number = trackingNumberOf(order)
    if (!number || firstLine(order)?.typeCode !== 'logistics') return
    const traced = await this.latest(orders.express_trace(number), 'trace')
    if (traced) this.setState({ trace: traced.data })
  }

  protected reload = () => {
    this.setState({ status: 'loading' })
    this.load()
  }

  protected busy = (isBusy: boolean) => this.setState({ status: isBusy ? 'loading' : 'content' })

  protected run(command: OrderCommand, done?: () => void) {
    runCommand(command, this.state.order!, { busy: this.busy, done })
  }
}
