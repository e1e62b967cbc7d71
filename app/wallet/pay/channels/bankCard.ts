import { payOrders } from '../../../core/payOrders'
import type { BankCardRecord, BankQuickPayParams } from '../../../core/types/payment'
import type { Channel } from '../PayAttempt'

/** The bank sends a code to the card's holder. `confirm` asks for it, and ends when the bank has accepted it. */
export const bankCard = (
  card: BankCardRecord,
  confirm: (params: BankQuickPayParams) => Promise<void>,
): Channel => ({
  async launch({ orderNo, orderType }, isCurrent) {
    const params = {
      orderType,
      orderCode: orderNo,
      payerName: card.name,
      payerCardNo: card.idCard,
      payerBankCardNo: card.bankCard,
      payerMobile: card.phone,
    }
    const sent = await payOrders.join_pay_unipay_bank_sms(params)
    if (!sent.success) return sent
    if (!isCurrent()) return 'nothing'
    await confirm(params)
    return 'paid'
  },
})
