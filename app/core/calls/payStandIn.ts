import { get, gives, givesNothing, post } from '../call'

/** What somebody can do with a payment in the app that takes it. */
export type PayAction = 'pay' | 'refuse' | 'cancel' | 'late'

/** The payment apps of the local platform: what a phone without the real ones talks to. */
export const payStandInCalls = {
  payment: get(
    '/standin/pay/order',
    (token: string) => ({ token }),
    gives<{ title: string; amount: number }>,
  ),
  act: post('/standin/pay/act', (token: string, action: PayAction) => ({ token, action }), givesNothing),
}
