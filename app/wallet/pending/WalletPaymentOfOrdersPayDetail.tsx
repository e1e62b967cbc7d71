import { Page } from '../../component/layout/Page'
import { sessionCalls } from '../../core/calls/session'
import { service } from '../../core/service'
import type { UserSettlement } from '../../core/types/settlement'
import { BaseScreen } from '../../shell/BaseScreen'
import { isOrderBill } from '../bills/billTexts'
import { billCalls } from '../calls'
import { IncomeDetail } from './IncomeDetail'

const { customer_order_info } = service(billCalls)
const { personalInfo } = service({ personalInfo: sessionCalls.personalInfo })

export interface IncomeDetailParams {
  data: UserSettlement
}

interface State {
  status: 'loading' | 'content'
  order?: { totalPrice: number; carriage: number }
  tipper?: string
}

/** One income that has not been audited. */
export default class WalletPaymentOfOrdersPayDetail extends BaseScreen<IncomeDetailParams, State> {
  state: State = { status: 'content' }
  protected title = '详情'

  componentDidMount() {
    if (this.params.data) this.load(this.params.data)
  }

  protected load(bill: UserSettlement) {
    const tipperId = bill.relationType === 'relation_type_gift' && bill.relation?.fromUserId
    if (isOrderBill(bill)) this.loadOrder(bill.relationCode)
    if (tipperId) personalInfo(tipperId, (_s, _c, _m, user) => this.setState({ tipper: user?.nickname }))
  }

  protected async loadOrder(code: string) {
    this.setState({ status: 'loading' })
    const answer = await customer_order_info(code)
    this.setState({ status: 'content', order: answer.success ? answer.data : undefined })
  }

  renderContentView() {
    const { status, order, tipper } = this.state
    const { data } = this.params
    return (
      <Page back={this.getBackView()} title={this.title} status={status}>
        {data && <IncomeDetail bill={data} order={order} tipper={tipper} />}
      </Page>
    )
  }
}
