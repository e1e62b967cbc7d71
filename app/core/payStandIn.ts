import { emit } from './events'

/** A payment that waits in the app that stands in for a payment app. */
export interface StandInPayment {
  app: string
  /** Names the payment to the local platform. */
  token: string
  answer: (result: { errCode: number }) => void
}

/** Opens the stand-in of a payment app. Like a real one it may never answer. */
export const payStandIn = (app: string, token: string): Promise<{ errCode: number }> =>
  new Promise(answer => emit('payStandIn', { app, token, answer }))
