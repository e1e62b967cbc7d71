import { failed, succeeded } from '../../core/answer'
import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { wechat } from '../../core/native/wechat'
import { d, load } from '../../core/state'
import type { Scene } from '../../core/types/navigation'
import type { BankCardRecord } from '../../core/types/payment'
import type { User } from '../../core/types/user'
import type { WechatAnswer } from '../../core/types/wechat'
import { Cashier } from './Cashier'

jest.mock('../../core/native/wechat', () => ({
  wechat: { registerApp: async () => true, isWXAppInstalled: async () => true, pay: jest.fn() },
}))

const said: string[] = []
listen('toast', ({ message }) => said.push(message))

/** The platform's pay orders. Their money has arrived as soon as WeChat was opened. */
const paid = { count: 0, canBeAsked: true }
const answers: Record<string, WechatAnswer | null> = {
  nothing: null,
  cancelled: { errCode: -2 } as WechatAnswer,
}

const form = () => {
  const onPaid = jest.fn()
  const cashier = new Cashier({ routeName: 'Recharge', successCallback: onPaid })
  cashier.selectPay('third', 'WEIXIN_APP')
  const tap = async () => {
    cashier.paySubmit('memberRecharge', { merchantCode: 'M1', amount: 50000 })
    await jest.advanceTimersByTimeAsync(5000)
  }
  return { cashier, onPaid, tap }
}

beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] })
  await load('sentPayments')
  Object.assign(paid, { count: 0, canBeAsked: true })
  said.length = 0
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
      paid.canBeAsked ? succeeded({ status: 4, amount: 50000 }, '', '') : failed(500, 'http.error', ''),
    )
})

const wechatSays = (answer: WechatAnswer | null) =>
  jest.mocked(wechat.pay).mockImplementation(() => {
    paid.count++
    return answer ? Promise.resolve(answer) : new Promise(() => {})
  })

test.each(Object.entries(answers))(
  'who has paid and comes back with WeChat saying %s pays once, also when the platform cannot be asked at first',
  async (_, answer) => {
    wechatSays(answer)
    paid.canBeAsked = false
    const { onPaid, tap, cashier } = form()
    await tap()
    await tap()
    expect(said.at(-1)).toMatch('暂时无法确认上一笔支付的结果')
    expect([paid.count, onPaid.mock.calls.length]).toEqual([1, 0])
    paid.canBeAsked = true
    await tap()
    expect([paid.count, onPaid.mock.calls.length]).toEqual([1, 1])
    await tap()
    expect([paid.count, onPaid.mock.calls.length]).toEqual([2, 2])
    cashier.stop()
  },
)

test('who has paid while Android ended the client is told before he pays again', async () => {
  wechatSays(null)
  paid.canBeAsked = false
  const ended = form()
  await ended.tap()
  ended.cashier.stop()
  paid.canBeAsked = true

  const { tap, cashier } = form()
  await tap()
  const [question] = dialogs()
  expect(question.description).toMatch('¥500.00')
  closeDialog(question)
  question.onDismiss?.()
  await jest.advanceTimersByTimeAsync(0)
  await tap()
  expect([paid.count, dialogs().length]).toEqual([2, 0])
  cashier.stop()
})

test('a payment by card is heard of although the answer to its code was lost', async () => {
  const { cashier, onPaid, tap } = form()
  cashier.selectPay('card', { bankCard: '6217001' } as BankCardRecord)
  await tap()
  expect(cashier.state.confirmation).toMatchObject({ orderCode: 'P1' })
  expect(onPaid).not.toHaveBeenCalled()
  cashier.watch()
  await jest.advanceTimersByTimeAsync(1000)
  expect(onPaid).toHaveBeenCalledTimes(1)
  expect(cashier.state.confirmation).toBeNull()
})
