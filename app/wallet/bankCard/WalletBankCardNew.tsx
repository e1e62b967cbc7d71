import { BankCardBindPersonal } from './BankCardBindPersonal'
import { BankCardPage, type BankCardParams } from './BankCardPage'

/** Binds a card of the user's own, on the way to a payment. */
export default function WalletBankCardNew(params: BankCardParams) {
  return <BankCardPage {...params}>{binding => <BankCardBindPersonal {...binding} />}</BankCardPage>
}
