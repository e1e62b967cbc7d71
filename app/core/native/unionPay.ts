import { payStandIn } from '../payStandIn'
import { hostModule } from './hostModule'

/** The UnionPay payment control of the host application. */
export interface UnionPay {
  /** Takes a transaction number and the mode, "00" for real money. */
  startPay(transaction: string, mode: string): Promise<{ code: 'success' | 'fail' | 'cancel' }>
}

const CANCELLED = -2

const standIn: UnionPay = {
  async startPay(transaction) {
    const { errCode } = await payStandIn('云闪付', transaction)
    return { code: errCode === 0 ? 'success' : errCode === CANCELLED ? 'cancel' : 'fail' }
  },
}

export const unionPay = hostModule<UnionPay>('UnionPayModule', standIn)
