import { encryPt, loadServerKey } from '../../core/account/serverKey'

/** The part of a payment that lets the balance pay; only a pay password allows that. */
export const balancePayment = async (pin?: string) => {
  if (!pin) return { deductBalance: 0 } as const
  await loadServerKey()
  return { deductBalance: 1, password: encryPt(pin) } as const
}
