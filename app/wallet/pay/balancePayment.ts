import { encryPt, loadServerKey } from '../../core/account/serverKey'

/** The parameters of a payment that let the member balance pay. Without a pay password it does not. */
export const balancePayment = async (pin?: string) => {
  if (!pin) return { deductBalance: 0 } as const
  await loadServerKey()
  return { deductBalance: 1, password: encryPt(pin) } as const
}
