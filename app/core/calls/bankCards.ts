import { givesNothing, params, post, REMOTE_URL } from '../call'
import type { BankCardRecord } from '../types/payment'

type Sent<Field extends keyof BankCardRecord> = Partial<Pick<BankCardRecord, 'id'>> &
  Pick<BankCardRecord, Field | 'name' | 'bankCard' | 'phone' | 'bankName' | 'bankCode' | 'isDefault'> & {
    merchantCode?: string
  }

/** Binding a card, or changing a bound one, whose `id` is sent then. Numbers go as digits only. */
export const bankCardCalls = {
  /** Only right after `pin/check`. */
  bankerCard_save: post(
    `${REMOTE_URL}/banker/card/save`,
    params<Sent<'idCard' | 'bank' | 'isCompanyAccount'>>,
    givesNothing,
  ),
  /** Only right after `pin/check`. */
  bankerCard_save_company: post(
    `${REMOTE_URL}/banker/card/company/save`,
    params<Sent<never> & { isCompany: 1 }>,
    givesNothing,
  ),
  /** Only right after `pin/check`. */
  bankerCard_unbind: post(`${REMOTE_URL}/banker/card/unbind`, (id: string) => ({ id }), givesNothing),
}
