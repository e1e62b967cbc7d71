import { BaseScreen } from '../../shell/BaseScreen'
import { BankCardBindPersonal } from './BankCardBindPersonal'
import { BankCardPage, type BankCardParams } from './BankCardPage'

/** Binds a card of the user's own, on the way to a payment. */
export default class WalletBankCardNew extends BaseScreen<BankCardParams> {
  renderContentView() {
    const { name = 'WalletBankCardNew' } = this.props.route ?? {}
    return (
      <BankCardPage {...this.params} routeName={name} back={this.getBackView()} leave={this.exitView}>
        {binding => <BankCardBindPersonal {...binding} />}
      </BankCardPage>
    )
  }
}
