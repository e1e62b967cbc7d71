import AsyncStorage from '@react-native-async-storage/async-storage'
import { failed, succeeded } from '../../core/answer'
import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { wechat } from '../../core/native/wechat'
import { d, save } from '../../core/state'
import type { Scene } from '../../core/types/navigation'
import type { BankCardRecord } from '../../core/types/payment'
import type { User } from '../../core/types/user'
import type { WechatAnswer } from '../../core/types/wechat'
import { Cashier } from './Cashier'

jest.mock('../../core/native/wechat', () => ({
  wechat: { registerApp: async () => true, isWXAppInstalled: async () => true, pay: jest.fn() },
}))

const PAID = 4
const FAILED = 5

/** The platform's pay orders. Their money has arrived as soon as WeChat was opened. */
const paid = { count: 0, canBeAsked: true, status: PAID }
const answers: Record<string, WechatAnswer | null> = {
  nothing: null,
  cancelled: { errCode: -2 } as WechatAnswer,
}

const form = () => {
  const onPaid = jest.fn()
  const cashier = new Cashier({ routeName: 'Recharge', successCallback: onPaid })
  cashier.selectPay('third', 'WEIXIN_APP')
  const tap = async (amount = 50000) => {
    cashier.setPrice(amount)
    cashier.paySubmit('memberRecharge', { merchantCode: 'M1', amount })
    await jest.advanceTimersByTimeAsync(5000)
  }
  return { cashier, onPaid, tap }
}

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] })
  await save('sentPayments', null)
  Object.assign(paid, { count: 0, canBeAsked: true, status: PAID })
  d.user = { id: '1' } as User
  d.scenes = [{ key: 'k', routeName: 'Recharge' } as Scene]
  jest
    .spyOn(httpClient, 'post')
    .mockImplementation(async () =>
      succeeded(
        { orderNo: `P${paid.count + 1}`, orderType: 'user_settlement', needPay: 1, params: {} },
        '',
        '',
      ),
    )
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async () =>
      paid.canBeAsked ? succeeded({ status: paid.status }, '', '') : failed(500, 'http.error', ''),
    )
})

const wechatSays = (answer: WechatAnswer | null) =>
  jest.mocked(wechat.pay).mockImplementation(() => {
    paid.count++
    return answer ? Promise.resolve(answer) : new Promise(() => {})
  })

/** The question that stands there, which is then left without a choice. */
const leaveQuestion = async () => {
  const [question] = dialogs()
  closeDialog(question)
  question.onDismiss?.()
  await jest.advanceTimersByTimeAsync(0)
  return question
}

test.each(Object.entries(answers))(
  'who has paid and comes back with WeChat saying %s pays once, also when the platform cannot be asked at first',
  async (_, answer) => {
    wechatSays(answer)
    paid.canBeAsked = false
    const { onPaid, tap, cashier } = form()
    await tap()
    await tap()
    expect((await leaveQuestion()).description).toMatch('暂时无法确认您上一笔支付的结果')
    expect([paid.count, onPaid.mock.calls.length]).toEqual([1, 0])
    paid.canBeAsked = true
    await tap()
    expect([paid.count, onPaid.mock.calls.length]).toEqual([1, 1])
    await tap()
    expect([paid.count, onPaid.mock.calls.length]).toEqual([2, 2])
    cashier.stop()
  },
)

test('who pays something else after a payment that has arrived late is told of that one, and then pays', async () => {
  wechatSays(answers.cancelled)
  paid.canBeAsked = false
  const { onPaid, tap, cashier } = form()
  await tap(50000)
  const texts: string[] = []
  const stopListening = listen('toast', ({ message }) => texts.push(message))
  paid.canBeAsked = true
  await tap(20000)
  stopListening()
  expect(texts.at(-1)).toBe('您上一笔 ¥500.00 的支付已成功')
  expect(onPaid.mock.lastCall.at(-1)).toMatchObject({ amount: 50000 })
  expect(paid.count).toBe(1)
  await tap(20000)
  expect(onPaid.mock.lastCall.at(-1)).toMatchObject({ amount: 20000 })
  cashier.stop()
})

test('a platform that never says how the last payment has ended keeps nobody from the next one', async () => {
  wechatSays(answers.cancelled)
  paid.canBeAsked = false
  const { tap, cashier } = form()
  await tap()
  await tap()
  const [question] = dialogs()
  closeDialog(question)
  question.buttons.at(-1)?.onPress?.()
  await jest.advanceTimersByTimeAsync(0)
  expect(paid.count).toBe(2)
  cashier.stop()
})

test.each([
  ['Android has ended the client', false],
  ['he has closed the form, and the phone has no room', true],
])('who has paid, after which %s, is told before he pays again', async (_, isFull) => {
  const write = jest.mocked(AsyncStorage.setItem)
  const writes = write.getMockImplementation()
  if (isFull) write.mockRejectedValue(new Error('full'))
  wechatSays(null)
  paid.canBeAsked = false
  const ended = form()
  await ended.tap()
  ended.cashier.stop()
  if (!isFull) d.sentPayments = null
  paid.canBeAsked = true

  const { tap, cashier } = form()
  await tap()
  expect((await leaveQuestion()).description).toMatch('¥500.00')
  await tap()
  expect([paid.count, dialogs().length]).toEqual([2, 0])
  cashier.stop()
  write.mockImplementation(writes)
})

test('who leaves the form before the last payment is known is asked about it at the next one', async () => {
  wechatSays(null)
  paid.canBeAsked = false
  const ended = form()
  await ended.tap()
  ended.cashier.stop()
  paid.canBeAsked = true

  const left = form()
  const tapped = left.tap()
  left.cashier.stop()
  await tapped
  expect(dialogs()).toEqual([])
  const { tap, cashier } = form()
  await tap()
  await leaveQuestion()
  expect(paid.count).toBe(1)
  cashier.stop()
})

test.each([
  ['was paid', PAID, 1],
  ['has failed', FAILED, 0],
])(
  'a payment by card that %s is heard of although the answer to its code was lost',
  async (_, status, times) => {
    const { cashier, onPaid, tap } = form()
    cashier.selectPay('card', { bankCard: '6217001' } as BankCardRecord)
    await tap()
    expect(cashier.state.confirmation).toMatchObject({ orderCode: 'P1' })
    expect(onPaid).not.toHaveBeenCalled()
    paid.status = status
    cashier.watch()
    await jest.advanceTimersByTimeAsync(1000)
    expect(onPaid).toHaveBeenCalledTimes(times)
    expect(cashier.state.confirmation).toBeNull()
  },
)

test.each([
  ['stays', 1],
  ['leaves', 0],
])('who %s while the channels load is charged %i times', async (act, times) => {
  const cashier = new Cashier({ routeName: 'Recharge' })
  const charge = jest.mocked(httpClient.post)
  charge.mockClear()
  jest.mocked(httpClient.get).mockResolvedValue(succeeded({ WEIXIN_APP: {} }, '', ''))
  cashier.paySubmit('memberRecharge', { merchantCode: 'M1', amount: 500 })
  if (act === 'leaves') cashier.stop()
  await jest.advanceTimersByTimeAsync(1000)
  expect(charge).toHaveBeenCalledTimes(times)
  cashier.stop()
})

test('what somebody chooses while the channels load once more stays chosen', async () => {
  const cashier = new Cashier({ routeName: 'Recharge' })
  const tell: ((answer: never) => void)[] = []
  jest.mocked(httpClient.get).mockImplementation(() => new Promise(answer => tell.push(answer)))
  const answer = async () => {
    tell.shift()?.(succeeded({ WEIXIN_APP: {}, ALIPAY_H5: {} }, '', '') as never)
    await jest.advanceTimersByTimeAsync(0)
  }
  cashier.loadChannels()
  cashier.openSheet()
  await answer()
  expect(cashier.state.selection?.selectPay).toBe('WEIXIN_APP')
  cashier.selectPay('third', 'ALIPAY_H5')
  await answer()
  expect(cashier.state.selection?.selectPay).toBe('ALIPAY_H5')
})
