import { BaseScreen } from '../../shell/BaseScreen'
import { BankCardBindCompany } from './BankCardBindCompany'
import { BankCardPage, type BankCardParams } from './BankCardPage'

/** Binds the account of a company. */
export default class BankCardNewCompany extends BaseScreen<BankCardParams> {
  renderContentView() {
    return (
      <BankCardPage
        {...this.params}
        routeName="BankCardNewCompany"
        back={this.getBackView()}
        leave={this.exitView}
      >
        {binding => <BankCardBindCompany {...binding} />}
      </BankCardPage>
    )
  }
}
