import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { wechat } from '../../core/native/wechat'
import { d } from '../../core/state'
import type { Scene } from '../../core/types/navigation'
import type { User } from '../../core/types/user'
import type { WechatAnswer } from '../../core/types/wechat'
import { StepPayment } from './StepPayment'

jest.mock('../../core/native/wechat', () => ({
  wechat: { registerApp: async () => true, isWXAppInstalled: async () => true, pay: jest.fn() },
}))

const OPEN = 1
const PAID = 4

test('the second step can be paid after the first, of which WeChat has said that it was cancelled', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] })
  d.user = { id: '1' } as User
  d.scenes = [{ key: 'k', routeName: 'PaymentStepInfo' } as Scene]
  jest.mocked(wechat.pay).mockResolvedValue({ errCode: -2 } as WechatAnswer)
  const texts: string[] = []
  listen('toast', ({ message }) => texts.push(message))
  /** The steps that were submitted; the first one is paid as soon as the platform hears of it. */
  const sent: string[] = []
  let isHeard = false
  jest.spyOn(httpClient, 'post').mockImplementation(async (_url, params) => {
    sent.push((params as { stepCode: string }).stepCode)
    return succeeded({ orderNo: sent.at(-1), orderType: 'user_settlement', needPay: 1, params: {} }, '', '')
  })
  jest.spyOn(httpClient, 'get').mockImplementation(async (url, params) => {
    const { orderNum } = params as { orderNum?: string }
    if (url.includes('settlement'))
      return succeeded({ status: isHeard && orderNum === 'S1' ? PAID : OPEN }, '', '')
    const stepIndex = isHeard ? 2 : 1
    const step = { code: `S${stepIndex}`, fee: stepIndex * 10000, status: -1 }
    return succeeded({ status: 0, steps: 2, stepIndex, payType: 'checkin', step }, '', '')
  })

  const payment = new StepPayment({} as never)
  payment.cashier.selectPay('third', 'WEIXIN_APP')
  const tap = async () => {
    await payment.poll()
    payment.pay()
    await jest.advanceTimersByTimeAsync(3000)
  }
  await tap()
  isHeard = true
  await tap()
  expect([sent, texts.at(-1)]).toEqual([['S1'], '您上一笔 ¥100.00 的支付已成功'])
  await tap()
  expect(sent).toEqual(['S1', 'S2'])
  expect(payment.paidCheckin).toBeNull()
  payment.cashier.stop()
})
