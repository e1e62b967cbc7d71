import { FormPage } from '../../component/form/FormPage'
import { EmptyView } from '../../component/states/EmptyView'
import type { MerchantServiceItem } from '../../core/types/fees'
import { GatedScreen } from '../../shell/GatedScreen'
import { withTickets } from '../fees/feeRules'
import { CodeInput, withoutSpaces } from './CodeInput'

export interface EnterTicketParams {
  onPress?: (ticketCode: string, servicesList: MerchantServiceItem[]) => void
  ticketCode?: string
  /** What the fee is for; with `services` only the packages' codes are asked. */
  ticketCodeOp?: string
  servicesList?: MerchantServiceItem[]
}

const WORDS: Record<string, string> = { checkin: '入驻', renew: '续费', upgrade: '升级' }

/** The recharge tickets of a fee and of each of its packages. */
export default class MerchantEnterTicket extends GatedScreen<
  EnterTicketParams,
  { code: string; services: MerchantServiceItem[] }
> {
  state = { code: this.params.ticketCode ?? '', services: this.params.servicesList ?? [] }

  private save = () => {
    if (!this.params.onPress) return
    this.params.onPress(withoutSpaces(this.state.code), this.state.services)
    this.exitView()
  }

  renderContentView() {
    const { ticketCodeOp = 'checkin' } = this.params
    const { code, services } = this.state
    return (
      <FormPage title="充值券" back={this.getBackView()} right={this.getPressView('保存', this.save)}>
        {ticketCodeOp !== 'services' && (
          <CodeInput
            label={`${WORDS[ticketCodeOp] ?? ''}充值券`}
            placeholder="请输入券码"
            value={code}
            onChangeText={text => this.setState({ code: text })}
          />
        )}
        {services.map(one => (
          <CodeInput
            key={one.code}
            label={`${one.name}券码`}
            placeholder="请输入券码"
            value={one.ticketCode}
            onChangeText={ticketCode =>
              this.setState({ services: withTickets(services, [{ ...one, ticketCode }]) })
            }
          />
        ))}
        {ticketCodeOp === 'services' && !services.length && <EmptyView noticeString="请先选择增值服务" />}
      </FormPage>
    )
  }
}
