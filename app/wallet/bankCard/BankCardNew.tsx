import { LoginGate } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { BaseScreen } from '../../shell/BaseScreen'
import { BankCardBindCompany } from './BankCardBindCompany'
import { BankCardBindPersonal } from './BankCardBindPersonal'
import { BankCardPage, type BankCardParams } from './BankCardPage'

const tabs = [
  { key: 'BankCardNewPersonal', name: '个人账户' },
  { key: 'BankCardNewCompany', name: '对公账户' },
] as const

/** Binds a card to the user's account: his own, or a company's. */
export default class BankCardNew extends BaseScreen<BankCardParams> {
  private renderPage = () => (
    <BankCardPage {...this.params} routeName="BankCardNew" back={this.getBackView()} leave={this.exitView}>
      {binding => (
        <TopTabs
          tabs={tabs}
          first="BankCardNewPersonal"
          renderPage={key =>
            key === 'BankCardNewPersonal' ? (
              <BankCardBindPersonal {...binding} />
            ) : (
              <BankCardBindCompany {...binding} />
            )
          }
        />
      )}
    </BankCardPage>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
