import { gated } from '../../component/states/LoginGate'
import { TopTabs } from '../../component/tabs/TopTabs'
import { BankCardBindCompany } from './BankCardBindCompany'
import { BankCardBindPersonal } from './BankCardBindPersonal'
import { BankCardPage, type BankCardParams } from './BankCardPage'

const tabs = [
  { key: 'BankCardNewPersonal', name: '个人账户' },
  { key: 'BankCardNewCompany', name: '对公账户' },
] as const

/** Binds a personal bank card or the account of a company to the user's account. */
export default gated(function BankCardNew(params: BankCardParams) {
  return (
    <BankCardPage {...params}>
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
})
