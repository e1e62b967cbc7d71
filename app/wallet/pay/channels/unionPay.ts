import { unionPay as control } from '../../../core/native/unionPay'
import type { Channel } from '../PayAttempt'

export const unionPay: Channel = {
  watchedAtOnce: true,
  endsByOrder: true,
  async launch({ params }) {
    if (!params?.rc_Result) return 'nothing'
    const result = await control.startPay(params.rc_Result, '00').catch(() => null)
    return result?.code === 'success' ? 'paid' : 'closed'
  },
}
