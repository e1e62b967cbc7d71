import { failed, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import type { PayOrder } from '../../core/calls/payOrders'
import { payOrders } from '../../core/payOrders'
import type { PaySubmitResult } from '../../core/types/payment'
import { type Channel, type Outcome, PayAttempt, type PayHost } from './PayAttempt'

jest.mock('../../core/payOrders', () => ({
  payOrders: { biz_user_settlement_info: jest.fn(), biz_user_pay_package_info: jest.fn() },
}))

const settlement = jest.mocked(payOrders.biz_user_settlement_info)
const packages = jest.mocked(payOrders.biz_user_pay_package_info)

const order: PaySubmitResult = { orderNo: 'P1', orderType: 'user_settlement', needPay: 1, params: {} }

/** The platform says a state whenever it is asked for a pay order. */
const say = (status: number, message = '') =>
  settlement.mockResolvedValue(succeeded({ orderNo: 'P1', status, amount: 1 }, 'success', message))

/** A paying screen that writes down what it is told. */
const screen = () => {
  const told: string[] = []
  const host: PayHost = {
    isOnTop: jest.fn(() => true),
    setStatus: status => void told.push(status),
    onAccepted: () => void told.push('accepted'),
    onSent: async () => {},
    onWatched: () => {},
    onPaid: () => void told.push('paid'),
    onFailed: ({ message }) => void told.push(`failed ${message}`),
  }
  return { told, host }
}

const channel = (outcome: Outcome | Promise<Outcome>, more: Partial<Channel> = {}): Channel => ({
  launch: async () => outcome,
  ...more,
})

const submitted = (more: Partial<PaySubmitResult> = {}): Promise<Answer<PaySubmitResult>> =>
  Promise.resolve(succeeded({ ...order, ...more }, 'success', ''))

const never = new Promise<never>(() => {})
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

beforeEach(() => {
  jest.useFakeTimers()
  settlement.mockReset()
  packages.mockReset()
})

test('a payment is reported once, and the screen stays busy from the success of the channel to the end', async () => {
  const { told, host } = screen()
  say(1)
  new PayAttempt(channel('paid'), host).run(submitted())
  await pass(1000)
  expect(told).toEqual(['loading', 'content', 'accepted', 'loading'])
  say(4)
  await pass(3000)
  expect(told.slice(4)).toEqual(['paid', 'content'])
  expect(settlement).toHaveBeenCalledTimes(4)
})

test('the screen waits 30 seconds at most; a later payment is still reported', async () => {
  const { told, host } = screen()
  say(1)
  new PayAttempt(channel('paid'), host).run(submitted())
  await pass(29_900)
  expect(told.at(-1)).toBe('loading')
  await pass(200)
  expect(told.at(-1)).toBe('content')
  say(4)
  await pass(300)
  expect(told).toContain('paid')
})

test('what needs no outside step ends at once, and is not watched', async () => {
  const { told, host } = screen()
  say(4)
  new PayAttempt(channel('paid', { watchedAtOnce: true }), host).run(submitted({ needPay: 0 }))
  await pass(3000)
  expect(told).toEqual(['loading', 'content', 'accepted', 'paid', 'content'])
  expect(settlement).not.toHaveBeenCalled()
})

test('late news of a payment that was given up reaches nobody', async () => {
  const { told, host } = screen()
  const answers: ((answer: Answer<PayOrder | null>) => void)[] = []
  settlement.mockImplementation(() => new Promise(done => void answers.push(done)))
  const first = new PayAttempt(channel('paid'), host)
  first.run(submitted())
  await pass(300)
  first.stop()
  const before = told.length
  answers[0](succeeded({ orderNo: 'P1', status: 5, amount: 1 }, 'success', '余额不足'))
  await pass(1000)
  expect(answers).toHaveLength(1)
  expect(told).toHaveLength(before)

  const second = new PayAttempt(channel(never), host)
  second.run(never)
  second.stop()
  await pass(1000)
  expect(told.slice(before)).toEqual(['loading'])
})

test('a payment that was given up while its money was on the way is taken up again, unless it had ended', async () => {
  const { told, host } = screen()
  say(1)
  const attempt = new PayAttempt(channel('paid'), host)
  attempt.run(submitted())
  await pass(300)
  attempt.stop()
  attempt.resume()
  say(4)
  await pass(300)
  const once = ['paid', 'content']
  expect(told.slice(-2)).toEqual(once)
  attempt.resume()
  await pass(300)
  expect(told.slice(-3)).toEqual(['loading', ...once])
})

test('nothing is asked while another screen covers the paying one', async () => {
  const { told, host } = screen()
  say(4)
  jest.mocked(host.isOnTop).mockReturnValue(false)
  new PayAttempt(channel(never, { watchedAtOnce: true }), host).run(submitted())
  await pass(3000)
  expect(settlement).not.toHaveBeenCalled()
  jest.mocked(host.isOnTop).mockReturnValue(true)
  await pass(300)
  expect(told).toContain('paid')
})

test('a channel that closes without a word frees the screen with the next answer', async () => {
  const { told, host } = screen()
  say(1)
  new PayAttempt(channel('closed'), host).run(submitted())
  await pass(100)
  expect(told.at(-1)).toBe('loading')
  await pass(300)
  expect(told.at(-1)).toBe('content')
})

test.each([
  ['the submission', failed(400, 'amount.changed', '支付金额有变动'), 'paid', 'failed 支付金额有变动'],
  ['the channel', null, failed(500, 'wechat.error', '未完成'), 'failed 未完成'],
] as const)('a failure of %s ends the payment', async (_, refusal, outcome, expected) => {
  const { told, host } = screen()
  const submission = refusal ? Promise.resolve(refusal) : submitted()
  new PayAttempt(channel(outcome), host).run(submission)
  await pass(3000)
  expect(told.slice(-2)).toEqual([expected, 'content'])
  expect(settlement).not.toHaveBeenCalled()
})

test.each([
  ['also where the platform hears of it first', 5, 'failed 未完成'],
  ['which the platform does not know yet', 1, 'failed 未完成'],
  ['although it was paid', 4, 'paid'],
])('a pay app tells its own failure, %s', async (_, status, expected) => {
  const { told, host } = screen()
  say(status, '支付已取消')
  let answer = (_outcome: Outcome) => {}
  const app = new Promise<Outcome>(done => {
    answer = done
  })
  new PayAttempt(channel(app, { watchedAtOnce: true, tellsFailure: true }), host).run(submitted())
  await pass(1000)
  answer(failed(500, 'wechat.error', '未完成'))
  await pass(1000)
  expect(told.slice(-2)).toEqual([expected, 'content'])
})

test('a package is asked for with its own service and fails with the message of the platform', async () => {
  const { told, host } = screen()
  packages.mockResolvedValue(
    succeeded({ orderNo: 'P1', status: 3, amount: 1 }, 'success', '余额不足，支付失败'),
  )
  new PayAttempt(channel('paid'), host).run(submitted({ orderType: 'pay_package' }))
  await pass(300)
  expect(told).toContain('failed 余额不足，支付失败')
})
