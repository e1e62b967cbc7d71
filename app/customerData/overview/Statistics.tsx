import { Page } from '../../component/layout/Page'
import { cardCalls } from '../../core/calls/cards'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ClerkCard } from '../../core/types/card'
import { BaseScreen } from '../../shell/BaseScreen'
import { ownStoreCode } from '../../team/lists'
import { roleClass } from '../rules'
import CustomerOverview from './CustomerOverview'
import PartnerOverview from './PartnerOverview'

/** A visitor of an enterprise, or else the holder of a card. */
export interface StatisticsParams {
  customerId?: string
  merchantCode?: string
  userId?: string
  /** For whom the visitor is a customer: "merchant" or the owner's role for the enterprise, else a partner. */
  userType?: string | number
  clerkId?: string
}

interface State {
  card?: ClerkCard
  status: 'loading' | 'error' | 'empty'
}

const { clerk_info } = service(cardCalls)

/** The radar's page of whoever a message or a card names. */
export default class Statistics extends BaseScreen<StatisticsParams, State> {
  state: State = { status: 'loading' }

  componentDidMount() {
    if (!this.params.customerId) this.loadCard()
  }

  private loadCard = async () => {
    this.setState({ status: 'loading' })
    const answer = await this.latest(clerk_info(this.params.clerkId ?? ''))
    if (!answer) return
    if (!answer.success) this.setState({ status: 'error' })
    else if (answer.data === '-1') this.setState({ status: 'empty' })
    else this.setState({ card: answer.data })
  }

  private routeWith<P>(params: P) {
    return { key: '', name: '', ...this.props.route, params }
  }

  render() {
    const { customerId, userId, merchantCode = ownStoreCode(), userType } = this.params
    if (customerId) {
      const customerInfo = { customerId, userId, merchantCode }
      const isOfEnterprise = userType === 'merchant' || roleClass(userType) === 'owner'
      const view = {
        pageFrom: isOfEnterprise ? 2 : 1,
        identifierModel: { role: isOfEnterprise ? '2' : '1' },
      } as const
      return <CustomerOverview route={this.routeWith({ customerInfo, ...view })} />
    }
    const { card, status } = this.state
    if (!card)
      return <Page title="合伙人概况" back={this.getBackView()} status={status} onRetry={this.loadCard} />
    const { name, phone, headimg: headImg, role } = card
    const holder = {
      merchantCode: card.merchantCode,
      userId: card.userId,
      name,
      phone,
      headImg,
      role: String(role),
    }
    const identifierModel = { merchantCode: card.merchantCode, userId: d.user?.id }
    return <PartnerOverview route={this.routeWith({ partnerDetailsData: holder, identifierModel })} />
  }
}
