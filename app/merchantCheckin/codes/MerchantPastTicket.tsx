import { FormPage } from '../../component/form/FormPage'
import { GatedScreen } from '../../shell/GatedScreen'
import { CodeInput, withoutSpaces } from './CodeInput'

export interface PastTicketParams {
  onPress?: (code: string) => void
  /** Anything but `ticketCode` asks for a referrer's number. */
  nameTxt?: string
  ticketCode?: string
  promoterCode?: string
}

/** One code: a recharge ticket's or a referrer's. */
export default class MerchantPastTicket extends GatedScreen<PastTicketParams, { code: string }> {
  private isTicket = (this.params.nameTxt ?? 'ticketCode') === 'ticketCode'
  state = { code: (this.isTicket ? this.params.ticketCode : this.params.promoterCode) ?? '' }

  private save = () => {
    if (!this.params.onPress) return
    this.params.onPress(withoutSpaces(this.state.code))
    this.exitView()
  }

  renderContentView() {
    const [title, placeholder] = this.isTicket
      ? ['充值劵', '请输入充值劵码']
      : ['推荐人编号', '请输入推荐人编号']
    return (
      <FormPage title={title} back={this.getBackView()} right={this.getPressView('保存', this.save)}>
        <CodeInput
          placeholder={placeholder}
          value={this.state.code}
          onChangeText={code => this.setState({ code })}
        />
      </FormPage>
    )
  }
}
