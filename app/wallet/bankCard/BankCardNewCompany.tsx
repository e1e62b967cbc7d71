import { BankCardBindCompany } from './BankCardBindCompany'
import { BankCardPage, type BankCardParams } from './BankCardPage'

/** Binds the account of a company. */
export default function BankCardNewCompany(params: BankCardParams) {
  return <BankCardPage {...params}>{binding => <BankCardBindCompany {...binding} />}</BankCardPage>
}
