import { gives, post } from '../../core/call'

export const payDemoCalls = {
  /** Opens a pay order; the pay password goes encrypted. */
  galleryPay: post(
    '/gallery/pay',
    (amount: number, password: string) => ({ amount, password }),
    gives<{ orderNo: string; token: string }>,
  ),
}
